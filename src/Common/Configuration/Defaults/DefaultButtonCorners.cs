/*
 * Builds the fallback table that gives each shared button its corner of the screen.
 */
namespace Quenvar.Common;

/// <summary>Where the shared buttons stand without configuration.json, which says it for the game.</summary>
static class DefaultButtonCorners
{
    /// <summary>
    /// Names every member of ButtonType, so a lookup by button finds a row; a new button needs one
    /// here too. Each call makes a new table, which its caller can change without touching
    /// another's.
    /// </summary>
    public static OrderedDictionary<ButtonType, ButtonPositionState> ByButton() => new()
    {
        [ButtonType.Clothes] = ButtonPositionState.TopLeft,
        [ButtonType.NoAds] = ButtonPositionState.BottomLeft,
        [ButtonType.MysteryBox] = ButtonPositionState.TopLeft,
        [ButtonType.Shop] = ButtonPositionState.BottomLeft,
        [ButtonType.Quest] = ButtonPositionState.BottomLeft,
        [ButtonType.DailyReward] = ButtonPositionState.BottomLeft,
        [ButtonType.Tournament] = ButtonPositionState.TopRight,
        [ButtonType.Halloween] = ButtonPositionState.TopLeft,
        [ButtonType.SceneChanger] = ButtonPositionState.TopLeft,
        [ButtonType.CarpetUpgrade] = ButtonPositionState.BottomRight,
    };
}
