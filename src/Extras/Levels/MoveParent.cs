namespace _Game.Scripts;

/// <summary>Trails behind what rides along a level's curve, as long as the level is played.</summary>
public sealed class MoveParent : Component
{
    /// <summary>The tag of what rides along the curve.</summary>
    public const string LeaderTag = "Follower";

    SceneObject _leader = null!;
    SplineFollower _leaderController = null!;

    protected override void OnStart()
    {
        _leader = Scenes.FindByTag(LeaderTag)!;
        _leaderController = _leader.Find<SplineFollower>()!;
        _leaderController.Speed = GameSettings.Current!.followerSpeed;
        _leaderController.Pause();
    }

    protected override void OnFrame()
    {
        var level = LevelManager.Instance.CurrentLevel;
        if (!level || level.state != Level.State.Started) return;
        _leaderController.Play();
        float share = Math.Clamp(GameSettings.Current!.relativeFollowDelay, 0, 1);
        Object.LocalPosition = Vector3.Lerp(Object.LocalPosition, _leader.LocalPosition, share);
        Rotation = _leader.Rotation;
    }
}
