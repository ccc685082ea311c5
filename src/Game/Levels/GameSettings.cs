using PlovikStudio.Settings;

namespace PlovikStudio.UIElements;

/// <summary>How movers of a level behave.</summary>
public sealed class GameSettings : BaseSettings<GameSettings>
{
    /// <summary>How far a follower may go to the sides and up.</summary>
    public Vector2 playerTransformClamp;

    public float followerSpeed, relativeFollowDelay, relativeSwipeSensibility, relativeSwipeDeadZone;

    /// <summary>The testers' log of events.</summary>
    public Template<DebuggerEventPanel>? debuggerEventPanel;

    /// <summary>Degrees a second that the player turns at most.</summary>
    public float thirdPersonMaxDegreeDelta = 720;
}
