namespace _Game.Scripts;

/// <summary>Moves its element once, after two frames, if a container has stayed empty.</summary>
public sealed class UiMoveConditioner : Component
{
    /// <summary>Whose children count, switched on or off.</summary>
    public SceneObject target = null!;

    public Vector3 newPos;

    protected override void OnStart() => StartRoutine(MoveIfEmpty());

    IEnumerator MoveIfEmpty()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        if (target.ChildCount == 0) Find<UiRect>()!.AnchoredPosition = new(newPos.X, newPos.Y);
    }
}
