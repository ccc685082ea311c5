namespace _Game.Scripts;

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
