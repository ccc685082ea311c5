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

/// <summary>Moves sideways as the finger does, within its bounds. Whoever reads the finger calls it.</summary>
public sealed class RelativeFollower : Component
{
    public bool ignoreTranslate;

    /// <param name="magnitude">The way of the finger.</param>
    public void TranslatePosition(Vector2 magnitude)
    {
        var settings = GameSettings.Current!;
        if (ignoreTranslate || MathF.Abs(magnitude.X) <= settings.relativeSwipeDeadZone) return;
        float x = Object.LocalPosition.X + magnitude.X * settings.relativeSwipeSensibility;
        Object.LocalPosition = Object.LocalPosition with { X = Math.Clamp(x, settings.playerTransformClamp.X, settings.playerTransformClamp.Y) };
    }
}

/// <summary>Trails behind what rides along a level's curve, as long as the level is played.</summary>
public sealed class MoveParent : Component
{
    /// <summary>The tag of what rides along the curve.</summary>
    public const string LeaderTag = "Follower";

    SceneObject _followingObject = null!;
    SplineFollower _followingController = null!;

    protected override void OnStart()
    {
        _followingObject = Scenes.FindByTag(LeaderTag)!;
        _followingController = _followingObject.Find<SplineFollower>()!;
        _followingController.Speed = GameSettings.Current!.followerSpeed;
        _followingController.Pause();
    }

    protected override void OnFrame()
    {
        var level = LevelManager.Instance.CurrentLevel;
        if (!level || level.state != Level.State.Started) return;
        _followingController.Play();
        float share = Math.Clamp(GameSettings.Current!.relativeFollowDelay, 0, 1);
        Object.LocalPosition = Vector3.Lerp(Object.LocalPosition, _followingObject.LocalPosition, share);
        Rotation = _followingObject.Rotation;
    }
}
