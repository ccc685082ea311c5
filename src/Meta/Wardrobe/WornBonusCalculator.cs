namespace Quenvar.Meta;

/// <summary>Sums up what everything adds that the player wears. Owned by the wardrobe's controller, which asks for it after each change.</summary>
sealed class WornBonusCalculator
{
    /// <summary>Bonuses of things that aren't in the wardrobe.</summary>
    readonly List<WardrobeItemProperties> _extras = [];

    public void SetExtra(WardrobeItemProperties bonus, bool isOn)
    {
        _extras.Remove(bonus);
        if (isOn) _extras.Add(bonus);
    }

    public void SumUp(WearingData wearing)
    {
        var total = WornBonus.Total;
        total.Clear();
        var configs = LaundryRemoteConfig.Current;
        string character = wearing.GetWornId(SubTabType.MainColor);
        bool isPremium = PlayerSkins.IsPremium(character) && configs.wardrobeItemProperties.ContainsKey(character);
        foreach (var (tab, id) in wearing.wornItems)
        {
            // A character stands under two tabs and counts once; a premium one lets nothing count beside it but a pet.
            if (tab is SubTabType.Character or SubTabType.SecondColor) continue;
            if (isPremium && tab is not (SubTabType.MainColor or SubTabType.Pets)) continue;
            if (configs.wardrobeItemProperties.TryGetValue(id, out var bonus)) total.AddProperty(bonus);
        }
        total.Limit(isPremium ? configs.premiumWardrobeItemPropertiesMaxValues : configs.wardrobeItemPropertiesMaxValues);
        foreach (var bonus in _extras) total.AddProperty(bonus);
        WornBonus.Announce();
    }
}
