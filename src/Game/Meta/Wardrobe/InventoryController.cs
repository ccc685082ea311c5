using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.Managers;
using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// Keeps what the player owns and wears, and knows what that adds. Lives in the managers scene for the whole run; start-up resolves it once
/// the configuration is there.
/// </summary>
public sealed class InventoryController : Singleton<InventoryController>, ISaveData
{
    const string Key = "inventory";
    const float SaveDelay = 2;

    static readonly (SkinTypes Skin, string Id)[] SkinIds =
    [
        (SkinTypes.MainCharacter, "MainCharacter"), (SkinTypes.Ottoman, "Aladdin"), (SkinTypes.Fairy, "Fairy"), (SkinTypes.Barbie, "Barbie"),
        (SkinTypes.Ken, "Ken"), (SkinTypes.BlackMainCharacter, "MainCharacterBlack"), (SkinTypes.WomanMainCharacter, "FemaleMainCharacter"),
        (SkinTypes.BlackWomanMainCharacter, "FemaleMainCharacterBlack"), (SkinTypes.BlueStickMan, "StickmanBlue"),
        (SkinTypes.OrangeStickMan, "StickmanOrange"), (SkinTypes.King, "King"),
    ];

    readonly List<WardrobeItemProperties> _bonuses = [];
    readonly DelayedSave _save;

    public WearingData wearingData = new();

    public InventoryController() => _save = new(Store, SaveDelay, realTime: true);

    /// <summary>Raised with the new totals whenever what is worn changes.</summary>
    public event Action<WardrobeItemProperties>? onWardrobeItemsUpdated;

    /// <summary>The totals of all that is worn; the same record for the whole run.</summary>
    public WardrobeItemProperties WardrobeItemProperties { get; } = new();

    public string DataKey => Key;

    /// <summary>The wardrobe's name for a skin.</summary>
    public static string ConvertSkinIdStr(SkinTypes skin)
    {
        foreach (var pair in SkinIds)
            if (pair.Skin == skin) return pair.Id;
        return "Default";
    }

    /// <summary>Those whose bonus replaces that of all clothes.</summary>
    public static bool IsPremiumCharacter(string id) => id is "Aladdin" or "Barbie" or "Fairy" or "Ken" or "King";

    public void ResolveDependencies()
    {
        LoadData();
        foreach (var (id, cost) in GameManager.configs.wardrobeItemCosts)
            if (cost.firstCostType == CostType.Free) wearingData.MarkBought(id);
        wearingData.MarkBought(ConvertSkinIdStr(SkinTypes.BlackMainCharacter));
        UpdateProps();
    }

    /// <summary>Items that got a price since the last time are new to the record.</summary>
    public void LoadData()
    {
        wearingData = SaveStore.LoadSafely(Key, Key, new WearingData());
        foreach (string id in GameManager.configs.wardrobeItemCosts.Keys) wearingData.inventoryData.TryAdd(id, new());
        foreach (var place in Enum.GetValues<SubTabType>()) wearingData.wornItems.TryAdd(place, WearingData.Nothing);
    }

    public void SaveData() => _save.Request();

    /// <summary>Notes that somebody else's clothes are worn now; the figure changes them itself.</summary>
    public void WearSkin(SkinTypes skin)
    {
        string id = ConvertSkinIdStr(skin);
        wearingData.MarkBought(id);
        wearingData.wornItems[SubTabType.MainColor] = wearingData.wornItems[SubTabType.SecondColor] = id;
        SaveData();
        UpdateProps();
    }

    /// <summary>Adds something that isn't in the wardrobe, such as gloves for a while, or takes it away.</summary>
    public void SetBonus(WardrobeItemProperties bonus, bool isOn)
    {
        _bonuses.Remove(bonus);
        if (isOn) _bonuses.Add(bonus);
        UpdateProps();
    }

    /// <summary>Sums up anew.</summary>
    public void UpdateProps()
    {
        WardrobeItemProperties.Clear();
        string character = wearingData.wornItems.GetValueOrDefault(SubTabType.MainColor, WearingData.Nothing);
        bool isPremium = IsPremiumCharacter(character);
        foreach (var (place, id) in wearingData.wornItems)
        {
            // A character stands in two places and counts once; a precious one lets nothing count beside it but a pet.
            if (place is SubTabType.Character or SubTabType.SecondColor || isPremium && place is not (SubTabType.MainColor or SubTabType.Pets)) continue;
            if (GameManager.configs.wardrobeItemProperties.TryGetValue(id, out var bonus)) WardrobeItemProperties.AddProperty(bonus);
        }
        if (GameManager.configs is { } configs)
            WardrobeItemProperties.Limit(isPremium ? configs.premiumWardrobeItemPropertiesMaxValues : configs.wardrobeItemPropertiesMaxValues);
        foreach (var bonus in _bonuses) WardrobeItemProperties.AddProperty(bonus);
        onWardrobeItemsUpdated.Raise(WardrobeItemProperties);
    }

    void Store()
    {
        if (!SaveStore.SaveSafely(Key, Key, wearingData) && AnalyticsManager.Instance) AnalyticsManager.Instance.SendBugFixEvent(Key);
    }
}
