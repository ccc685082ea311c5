namespace _Game.Scripts;

/// <summary>Moves its element once, two frames after it is first shown, if a container has stayed empty. Until then nobody sees it.</summary>
public sealed class UiMoveConditioner : Component
{
    /// <summary>The container whose children count, switched on or off.</summary>
    public SceneObject target = null!;

    public Vector3 newPos;

    bool _isPlaced;

    /// <summary>Hides the element until it has its place. One that was switched off too early begins anew.</summary>
    protected override void OnEnable()
    {
        if (_isPlaced) return;
        Object.LocalScale = Vector3.Zero;
        StartRoutine(MoveIfEmpty());
    }

    IEnumerator MoveIfEmpty()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        if (target.ChildCount == 0) Find<UiRect>()!.AnchoredPosition = new(newPos.X, newPos.Y);
        Object.LocalScale = Vector3.One;
        _isPlaced = true;
    }
}
