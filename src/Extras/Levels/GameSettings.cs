using PlovikStudio.Settings;

namespace PlovikStudio.UIElements;

/// <summary>How movers of a level behave.</summary>
public sealed class GameSettings : BaseSettings<GameSettings>
{
    /// <summary>How far a follower may go to the sides and up.</summary>
    public Vector2 playerTransformClamp;

    public float followerSpeed, relativeFollowDelay, relativeSwipeSensibility, relativeSwipeDeadZone;
}
