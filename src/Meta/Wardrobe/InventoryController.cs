namespace _Game.Scripts;

/// <summary>
/// Keeps what the player owns and wears, and knows what that adds. Lives in the managers scene for the whole run; start-up resolves it once
/// the configuration is there and lets it dress the player on the first frame. The wardrobe's screen shows what is in here and asks for changes.
/// </summary>
public sealed class InventoryController : Singleton<InventoryController>, ISaveData, IPrizeKeeper
{
    const string SaveKey = "inventory";
    const float SaveDelay = 2;

    public WearingData wearingData = new();

    /// <summary>Items that every player wears and owns from the first start on.</summary>
    public WardrobeItem[] defaultItems = [];

    /// <summary>Changes the clothes of the player's own figure.</summary>
    public ClothSwitcher? clothSwitcher;

    public PetController petController = null!;

    readonly WornBonusCalculator _bonus = new();
    readonly DelayedSave _save;

    public InventoryController() => _save = new(Write, SaveDelay);

    /// <summary>Raised with the new totals whenever what is worn changes.</summary>
    public event Action<WardrobeItemProperties>? onWardrobeItemsUpdated
    {
        add => WornBonus.onChanged += value;
        remove => WornBonus.onChanged -= value;
    }

    /// <inheritdoc cref="WornBonus.Total"/>
    public WardrobeItemProperties WardrobeItemProperties => WornBonus.Total;

    public string DataKey => SaveKey;

    /// <inheritdoc cref="PlayerSkins.IdOf"/>
    public static string ConvertSkinIdStr(SkinTypes skin) => PlayerSkins.IdOf(skin);

    /// <inheritdoc cref="PlayerSkins.Find"/>
    public static SkinTypes ConvertSkinId(string id) => PlayerSkins.Find(id);

    /// <summary>A premium character, or the pet that comes with one.</summary>
    public static bool IsPremium(string id) => IsPremiumCharacter(id) || Products.OfWardrobeItem(id) is not null;

    /// <inheritdoc cref="PlayerSkins.IsPremium"/>
    public static bool IsPremiumCharacter(string id) => PlayerSkins.IsPremium(id);

    public void ResolveDependencies()
    {
        AnalyticsManager.Instance.SendButtonInventoryEvent(EventOutcome.Show);
        var configs = LaundryRemoteConfig.Current;
        if (configs.SubscriptionProperties.givenCharacterProperties is { } grant)
            configs.wardrobeItemProperties[PlayerSkins.IdOf(SkinTypes.King)] = grant;
        LoadData();
        foreach (var (id, cost) in configs.wardrobeItemCosts)
            if (cost.firstCostType == CostType.Free) wearingData.MarkBought(id);
        wearingData.MarkBought(PlayerSkins.IdOf(SkinTypes.BlackMainCharacter));
        // The store remembers what was paid for, also if the wardrobe has lost it.
        foreach (var prize in SharedSettings.Find<OfferPrizeSettings>()!.offerPrizes)
            if (prize.IsOwned) GiveForGood(prize);
        UpdateProps();
    }

    /// <summary>Dresses the player on the first frame, when he and his pets are there.</summary>
    public IEnumerator Initialize()
    {
        Log.Info("Call one", "The player puts on what he wore last.");
        EquipPreviewItems();
        yield return null;
    }

    /// <summary>Loads what the player owns and wears. Items that got a price since the last time are new to the record.</summary>
    public void LoadData()
    {
        wearingData = SaveStore.LoadSafely(SaveKey, SaveKey, new WearingData());
        foreach (string id in LaundryRemoteConfig.Current.wardrobeItemCosts.Keys) wearingData.inventoryData.TryAdd(id, new());
        foreach (var tab in Enum.GetValues<SubTabType>()) wearingData.wornItems.TryAdd(tab, WearingData.Nothing);
        // Records that know nothing of clothes yet get the first ones, too.
        if (defaultItems.All(item => wearingData.HasBought(item.id))) return;
        foreach (var item in defaultItems)
        {
            wearingData.MarkBought(item.id);
            if (wearingData.GetWornId(item.subTabType) == WearingData.Nothing) wearingData.wornItems[item.subTabType] = item.id;
        }
    }

    public void SaveData() => _save.Request();

    /// <summary>Makes the clothes and the animal of a pack the player's from now on, whatever he wears.</summary>
    public void GiveForGood(OfferPrize prize)
    {
        foreach (var skin in prize.openedSkins) wearingData.MarkBought(PlayerSkins.IdOf(skin));
        if (prize.hasPet) wearingData.MarkBought(prize.petId);
        SaveData();
    }

    public bool HasAll(OfferPrize prize) =>
        (!prize.hasPet || wearingData.HasBought(prize.petId)) && prize.openedSkins.TrueForAll(skin => wearingData.HasBought(PlayerSkins.IdOf(skin)));

    public void ActivatePet(string id) => petController.Activate(id);

    public void LetOutOfWardrobe()
    {
        SkinChangeController.Instance.GoBackFromWardrobe();
    }

    /// <summary>Puts everything on the player that the record says, without changing the record.</summary>
    public void EquipPreviewItems()
    {
        foreach (string id in wearingData.wornItems.Values)
            if (WardrobeItems.Find(id) is { } item) EquipItem(item, isAlreadyRecorded: true);
    }

    /// <summary>Makes the player own and wear an item from now on. A character is put on when the wardrobe is left.</summary>
    /// <param name="item">The item; anything but an empty choice.</param>
    /// <param name="isAlreadyRecorded">Whether the record knows already that the item is worn.</param>
    public void EquipItem(WardrobeItem item, bool isAlreadyRecorded = false)
    {
        wearingData.MarkBought(item.id);
        if (!isAlreadyRecorded) RecordWorn(item.subTabType, item.id);
        if (item.tabType == TabType.Pet) petController.ChangePet(item);
        else if (item.tabType != TabType.Character) ChangeCloth(item, isShown: true);
        else PersistManager.Instance.LastSelectedSkinType = PlayerSkins.Find(item.id);
        SaveData();
        UpdateProps();
    }

    /// <summary>Takes off what the player wears of a tab, if there is anything.</summary>
    public void DeEquipItem(SubTabType tab)
    {
        if (WardrobeItems.Find(wearingData.GetWornId(tab)) is not { } item) return;
        if (item.tabType == TabType.Pet)
        {
            petController.ChangePet(null);
            PersistManager.Instance.LastSelectedPetType = WearingData.Nothing;
        }
        else if (item.tabType != TabType.Character) ChangeCloth(item, isShown: false);
        RecordWorn(tab, WearingData.Nothing);
        SaveData();
        UpdateProps();
    }

    /// <summary>Notes that the player wears another skin; his figure changes it itself.</summary>
    public void WearSkin(SkinTypes skin)
    {
        string id = PlayerSkins.IdOf(skin);
        wearingData.MarkBought(id);
        RecordWorn(SubTabType.MainColor, id);
        SaveData();
        UpdateProps();
    }

    /// <summary>Adds the bonus of something that isn't in the wardrobe, such as gloves for a while, or takes it away.</summary>
    public void SetBonus(WardrobeItemProperties bonus, bool isOn)
    {
        _bonus.SetExtra(bonus, isOn);
        UpdateProps();
    }

    /// <summary>Sums up anew what everything adds that the player wears.</summary>
    public void UpdateProps() => _bonus.SumUp(wearingData);

    protected override void OnEnable() => CharacterSwitcher.OnCharacterSwitched += WearSkin;

    protected override void OnDisable() => CharacterSwitcher.OnCharacterSwitched -= WearSkin;

    /// <summary>Notes what is worn of a tab. A character fills the tabs of both colours.</summary>
    void RecordWorn(SubTabType tab, string id)
    {
        wearingData.wornItems[tab] = id;
        if (tab == SubTabType.MainColor) wearingData.wornItems[SubTabType.SecondColor] = id;
        if (tab == SubTabType.SecondColor) wearingData.wornItems[SubTabType.MainColor] = id;
    }

    void ChangeCloth(WardrobeItem item, bool isShown)
    {
        if (clothSwitcher) clothSwitcher.ChangeCloth(item, isShown);
    }

    void Write() => SavedRecords.Save(SaveKey, wearingData);
}
