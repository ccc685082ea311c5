/*
 * Names the shared buttons by number; SceneChanger is fixed at 9, so CarpetUpgrade is 10.
 */
namespace _Game.Scripts;

/// <summary>The buttons that businesses share.</summary>
public enum ButtonType
{
    NoAds,
    Shop,
    Quest,
    DailyReward,
    MysteryBox,
    Clothes,
    Tournament,
    Halloween,
    [JsonStringEnumMemberName("SceneChanger")] SceneChanger = 9,
    CarpetUpgrade,
}
