namespace Quenvar.Idle;

/// <summary>How often something was bought, as a save says.</summary>
public static class SavedCount
{
    /// <summary>More than can be bought of anything. A damaged save may hold any number, and the game would stand still for millions.</summary>
    public const int Max = 100;

    /// <summary>The number, or none if it can't be true.</summary>
    public static int Check(int count) => count is >= 0 and <= Max ? count : 0;
}
