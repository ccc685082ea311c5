namespace _Game.Scripts;

/// <summary>Lets the present that stands in the world jump up when somebody comes, and sit down again. Called by its zone.</summary>
public sealed class DailyRewardAnimController : Component
{
    const float RaisedHeight = 0.5f, MoveSeconds = 0.5f;

    public SceneObject model = null!;

    bool _isOpened;

    public void Open() => Move(true);

    public void Close() => Move(false);

    void Move(bool isOpened)
    {
        if (_isOpened == isOpened) return;
        _isOpened = isOpened;
        Tweens.Kill(model);
        model.LocalMoveYTo(isOpened ? RaisedHeight : 0, MoveSeconds).Ease(isOpened ? Ease.OutBack : Ease.OutBounce);
    }
}
