namespace Quenvar.World;

/// <summary>
/// Shows and hides the MAX sign above a stack, each after a delay. It may be asked in every frame: a wish that already waits goes on
/// waiting, and the opposite one takes its place.
/// </summary>
sealed class StackMaxSign(Component owner, ItemColumn column)
{
    const float PopSeconds = 0.25f;

    /// <summary>
    /// Least height of the sign above the ground, clear of the carrier's head: a load may ride on
    /// a board, and empty hands be too few for what lies there.
    /// </summary>
    const float MinSignHeight = 2.2f;

    Routine? _change;
    Vector3 _scale;
    bool _isWanted;

    public void Show(SceneObject? sign, float height, float delay) => Ask(isWanted: true, sign, height, delay);

    public void Hide(SceneObject? sign, float delay) => Ask(isWanted: false, sign, 0, delay);

    void Ask(bool isWanted, SceneObject? sign, float height, float delay)
    {
        if (!sign) return;
        bool isWaiting = _change is { IsOver: false };
        bool willBeShown = isWaiting ? _isWanted : sign.Active;
        if (willBeShown == isWanted) return;
        if (isWaiting) _change!.Stop();
        _isWanted = isWanted;
        if (sign.Active != isWanted && owner.Object.IsActiveInScene) _change = owner.StartRoutine(Change(sign, height, delay));
    }

    IEnumerator Change(SceneObject sign, float height, float delay)
    {
        yield return Wait.Seconds(delay);
        if (!sign) yield break;
        if (_scale == default) _scale = sign.LocalScale;
        sign.Active = _isWanted;
        if (!_isWanted) yield break;
        // Over the load itself it would cover the face of whoever holds it before him. He may be drawn beside his place, and his sign with him.
        var carrier = sign.Parent!.Position;
        float top = column.Items.Count > 0 ? column.TopPosition.Y + height : 0;
        sign.Position = carrier with { Y = MathF.Max(top, carrier.Y + MinSignHeight) };
        Tweens.Kill(sign);
        sign.ScaleTo(_scale, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }
}
