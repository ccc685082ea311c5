/*
 * Turns the bonuses of one wardrobe item into short texts and spreads them over a fixed list of
 * labels. Show refills _stats through CollectStats, opens or updates one label for each entry,
 * then closes the labels left over. One growing delay runs through both loops, so the labels move
 * one after another.
 */
using System.Globalization;

namespace _Game.Scripts;

/// <summary>Labels beside the stand that say what the chosen item adds. Told by the screen.</summary>
public sealed class WardrobeStatsShower : Component
{
    const float StepDelay = 0.1f;

    public List<WardrobeStatsContainer> wardrobeStatsContainers = [];
    public Dictionary<TabType, Rgba> bgColorsByTabType = [];
    public Dictionary<CharacterLevelUpgradeType, Picture> iconSpritesByUpgrades = [];

    readonly List<(CharacterLevelUpgradeType Kind, string Text)> _stats = [];

    /// <summary>Shows one label for each bonus of an item. Without an item, or for one that adds nothing, all labels go.</summary>
    public void Show(WardrobeItem? item)
    {
        _stats.Clear();
        if (item is not null && LaundryRemoteConfig.Current.wardrobeItemProperties.TryGetValue(item.id, out var bonus)) CollectStats(bonus);
        float delay = 0;
        for (int i = 0; i < _stats.Count; i++)
        {
            // CollectStats adds at most three entries, so three labels are enough.
            var label = wardrobeStatsContainers[i];
            label.ChangeBgColor(bgColorsByTabType[PlayerSkins.IsPremium(item!.id) ? TabType.Premium : item.tabType]);
            // Must run before ControlAndChangeString, which sets isOpened: a closed label gets its
            // picture at once, an open one wobbles into it.
            label.ChangeIconSprite(iconSpritesByUpgrades[_stats[i].Kind], immediately: !label.isOpened);
            label.currentText = _stats[i].Text;
            label.ControlAndChangeString(delay);
            delay += StepDelay;
        }
        // Closes from the last label backwards; a label that was closed already adds no delay.
        for (int i = wardrobeStatsContainers.Count - 1; i >= _stats.Count; i--)
            if (wardrobeStatsContainers[i].SetEnable(isOpen: false, delay)) delay += StepDelay;
    }

    void CollectStats(WardrobeItemProperties bonus)
    {
        if (bonus.extraStackCapacityNonPercent is { } items) _stats.Add((CharacterLevelUpgradeType.CollectCapacity, $"+{items}\nCAPACITY"));
        else if (bonus.extraStackCapacity is { } share) _stats.Add((CharacterLevelUpgradeType.CollectCapacity, $"{Percent(share)}\nCAPACITY"));
        if (bonus.extraIncome is { } income) _stats.Add((CharacterLevelUpgradeType.Income, $"{Percent(income)}\nINCOME"));
        if (bonus.extraMovementSpeed is { } speed) _stats.Add((CharacterLevelUpgradeType.MovementSpeed, $"{Percent(speed)}\nSPEED"));
    }

    /// <summary>
    /// The value counts as percent already: 12.5 becomes "+12.5%", with a point in every culture.
    /// </summary>
    static string Percent(float value) => $"+{value.ToString(CultureInfo.InvariantCulture)}%";
}
