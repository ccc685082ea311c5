namespace _Game.Scripts;

/// <summary>Keeps its object where another one is, without turning with it. Works after all movement.</summary>
[HookOrder(-10)]
public sealed class PlayerFollower : Component
{
    [Unwired("May stay switched off until there is somebody to follow.")]
    public SceneObject player = null!;

    protected override void OnLateFrame() => Position = player.Position;
}
