namespace _Game.Scripts;

/// <summary>Stays where its target is: the player of the present level, unless the scene sets another. Works after all movement.</summary>
public sealed class TopViewFollower : Component
{
    public SceneObject? target;

    protected override void OnStart()
    {
        if (target) return;
        var level = LevelManager.Instance.CurrentLevel;
        if (level && level.player) target = level.player.Object;
    }

    protected override void OnLateFrame()
    {
        if (target) Position = target.Position;
    }
}
