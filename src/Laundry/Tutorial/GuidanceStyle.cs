namespace Quenvar.Laundry;

/// <summary>How the configuration wants players to be led through the laundry.</summary>
static class GuidanceStyle
{
    /// <summary>Whether a line on the floor runs to the goal.</summary>
    public static bool HasFloorLine => LaundryRemoteConfig.Current.useArrowOnboarding;

    /// <summary>Whether an arrow on the screen takes the place of all others.</summary>
    public static bool HasScreenArrow => WorldToCanvasTutorialArrow.IsWanted;
}
