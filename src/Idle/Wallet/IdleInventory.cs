using System.Diagnostics.CodeAnalysis;
using PlovikStudio.ArcadeIdleSystem.Data;
using PlovikStudio.ArcadeIdleSystem.UI;

namespace PlovikStudio.ArcadeIdleSystem.Configs;

/// <summary>
/// The wallet: all earning and spending, hires, upgrades and the records of buildings. Lives in the managers scene for the whole run and
/// loads at its creation, so everything created later finds its state.
/// </summary>
public sealed class IdleInventory : Singleton<IdleInventory>, ISaveData
{
    /// <summary>Records of buildings by unique key. They outlive their scenes.</summary>
    public static readonly Dictionary<string, BuildingPersistData> persistentBuildings = [];

    public IdleState state = new();
    public IdleReferences idleReferences = null!;
    public IdleEvents events = null!;
    public BuildingUniqueKeyConnection buildingUniqueKeyConnection = null!;

    readonly Dictionary<string, Currency> _currenciesById = [];
    readonly DelayedSave _save, _buildingSave;

    static IdleInventory() => Statics.OnReset(() =>
    {
        persistentBuildings.Clear();
        onBuildingUnlock = null;
        onCharacterUnlock = null;
        onCharacterLevelUpgrade = null;
        onMoneyChange = null;
        onSaving = null;
        onCounting = null;
        onEarned = null;
        onSpent = null;
        LastPaymentTime = double.NegativeInfinity;
    });

    public IdleInventory()
    {
        _save = new(WriteAll);
        _buildingSave = new(TryWriteBuildings);
    }

    /// <summary>
    /// Raised when the wallet is about to be written: what it has paid for must be on the disk before. A failure holds the wallet back.
    /// </summary>
    public static event Action? onSaving;

    /// <summary>
    /// Raised when the player's money is counted: piles add what lies there if a quit would pay it. So it isn't lost when the game dies meanwhile.
    /// What is on its way to him is a <see cref="Payout"/> and counts by itself.
    /// </summary>
    public static event Action<IdleState>? onCounting;

    /// <summary>Raised with a currency and how much of it came in or was to be paid, even if less was there.</summary>
    public static event Action<Currency, int>? onEarned, onSpent;

    /// <summary>Raised after each change of any amount of money.</summary>
    public static event Action? onMoneyChange;

    /// <summary>
    /// Raised when a building's opening has finished, but not for those that the store sells or that cost several currencies. Of every purchase, as
    /// it is made, <see cref="BuildingEvents.onBuildingUnlocked"/> tells.
    /// </summary>
    public static event Action<IBuilding>? onBuildingUnlock;

    /// <summary>Raised with the kind of character that was hired.</summary>
    public static event Action<CharacterItem>? onCharacterUnlock;

    public static event Action<CharacterItem>? onCharacterLevelUpgrade;

    /// <summary>When the player paid for anything last, in game time.</summary>
    public static double LastPaymentTime { get; private set; } = double.NegativeInfinity;

    public static int TotalMoney => AmountOf(Instance.idleReferences.moneyCurrency);
    public static int TotalDiamond => AmountOf(Instance.idleReferences.diamondCurrency);
    public static int TotalTicket => AmountOf(Instance.idleReferences.ticketCurrency);
    public static int TotalCarpetMoney => AmountOf(Instance.idleReferences.carpetMoneyCurrency);
    public static int TotalCarwashMoney => AmountOf(Instance.idleReferences.carwashMoney);

    public static int WorkerCount => Instance.state.BoughtWorkersCount;

    public string DataKey => IdleFiles.Inventory;

    public static bool CanBuy(int price) => TotalMoney >= price;

    /// <summary>Whether the player can pay this price. False for the car wash's money, which has ways of its own.</summary>
    public static bool CanBuy(CurrencyType currencyType, int price) => currencyType switch
    {
        CurrencyType.Money => TotalMoney >= price,
        CurrencyType.Diamond => TotalDiamond >= price,
        CurrencyType.Ticket => TotalTicket >= price,
        CurrencyType.CarpetMoney => TotalCarpetMoney >= price,
        _ => false,
    };

    public static bool CanBuy(Currency currency, int price) => Instance.state.currencyTotals.TryGetValue(currency, out int total) && total >= price;

    /// <summary>An income with the wardrobe's bonus, cut to a whole number. Many small ones go through <see cref="BoostedIncome"/>.</summary>
    public static int GetBoostedIncomeAmount(int amount)
    {
        float extraPercent = WornBonus.Total.extraIncome ?? 0;
        return extraPercent == 0 ? amount : (int)((extraPercent + 100) / 100 * amount);
    }

    /// <summary>Adds money to the wallet: the main money unless told otherwise.</summary>
    /// <param name="amount">How much money comes in.</param>
    /// <param name="currency">What it is paid in.</param>
    /// <param name="hasBonus">Whether the wardrobe's bonus comes on top.</param>
    public static void EarnMoney(int amount, Currency? currency = null, bool hasBonus = false)
    {
        currency ??= Instance.idleReferences.moneyCurrency;
        if (hasBonus) amount = GetBoostedIncomeAmount(amount);
        Instance.UpdateTotal(currency, amount);
        onEarned.Raise(currency, amount);
        OnMoneyChange();
    }

    /// <summary>Takes money from the wallet, up to the amount, and says how much that was. Listeners hear what was asked for.</summary>
    public static int SpendMoney(int amount, Currency? currency = null)
    {
        currency ??= Instance.idleReferences.moneyCurrency;
        onSpent.Raise(currency, amount);
        return Instance.Deduct(currency, amount);
    }

    public static void OnMoneyChange()
    {
        Instance.events.onMoneyChange.Raise();
        onMoneyChange.Raise();
    }

    public int Deduct(Currency currency, int amount)
    {
        if (!state.currencyTotals.TryGetValue(currency, out int total)) return 0;
        int taken = Math.Min(amount, total);
        RemoveAmount(currency, taken);
        if (taken > 0) LastPaymentTime = Clock.GameTime;
        OnMoneyChange();
        return taken;
    }

    public void RemoveAmount(Currency currency, int amount) => UpdateTotal(currency, -Math.Abs(amount));

    public void UpdateTotal(Currency currency, int amount)
    {
        state.Add(currency, amount);
        SaveData();
    }

    public bool GetCurrencyByID(string id, [NotNullWhen(true)] out Currency? currency) => _currenciesById.TryGetValue(id, out currency);

    /// <summary>What characters of a kind can do by now.</summary>
    public static CharacterPersistData GetCharacterData(CharacterItem characterItem) => Instance.state.Find(characterItem);

    public static WorkerShopItem? GetCharacterShopItem(CharacterItem characterItem) => Instance.idleReferences.GetWorkerShopItem(characterItem);

    /// <summary>Hires the kind that a row shows, at the row's price.</summary>
    public static bool BuyWorker(IdleViewItem viewItem, bool isFree)
    {
        if (!isFree && !CanBuy(viewItem.price)) return false;
        GetNewCharacter(viewItem.IdleItem);
        if (!isFree) SpendMoney(viewItem.price);
        BusinessPurchases.Announce(viewItem.price);
        return true;
    }

    /// <summary>Hires a character: notes one more of its kind, announces that and saves it.</summary>
    public static void GetNewCharacter(CharacterItem characterItem)
    {
        var state = Instance.state;
        if (!state.characterShopItems.TryGetValue(characterItem.id, out var record))
        {
            record = new() { Data = GetCharacterData(characterItem) };
            state.characterShopItems.Add(characterItem.id, record);
        }
        record.count++;
        state.BoughtWorkersCount++;
        Instance.idleReferences.SetWorkerShopItemBoughtCount(characterItem, record.count);
        PlayerDeeds.Tell(QuestType.BuyItem, characterItem.id);
        OnCharacterBuy(characterItem);
        Instance.SaveData();
    }

    /// <summary>Improves all characters of a kind. False if that can't be paid or there is no further level.</summary>
    public static bool UpgradeCharacterLevel(CharacterItem? characterItem, int price, CharacterLevelUpgradeType type, bool isFree)
    {
        if (characterItem is null) return false;
        if (!isFree && !CanBuy(price)) return false;
        if (!GetCharacterData(characterItem).UpgradeLevel(type)) return false;
        if (!isFree) SpendMoney(price);
        OnCharacterLevelUpgrade(characterItem);
        Instance.SaveData();
        BusinessPurchases.Announce(price);
        return true;
    }

    public static void OnCharacterBuy(CharacterItem characterItem)
    {
        Instance.events.onCharacterBuy.Raise(characterItem);
        onCharacterUnlock.Raise(characterItem);
    }

    public static void OnCharacterLevelUpgrade(CharacterItem characterItem)
    {
        onCharacterLevelUpgrade.Raise(characterItem);
        Instance.events.onCharacterLevelUpgrade.Raise(characterItem);
    }

    public static void OnBuildingLevelUpgrade(IBuilding building) => Instance.events.onBuildingLevelUpgrade.Raise(building);

    /// <summary>Called by a building when its opening has finished.</summary>
    public static void OnBuildingUnlock(IBuilding building)
    {
        Instance.events.onBuildingUnlock.Raise(building);
        onBuildingUnlock.Raise(building);
    }

    /// <summary>What the player has and what is on its way to him, as it is saved.</summary>
    public IdleState Count()
    {
        var counted = state.Copy();
        Payout.AddUnpaidTo(counted);
        onCounting.Raise(counted);
        return counted;
    }

    public void SaveData() => _save.Request();

    /// <summary>Writes the records of all buildings, soon or at once. A failure is only logged.</summary>
    public void SaveBuildings(bool atOnce)
    {
        _buildingSave.Request();
        if (atOnce) _buildingSave.RunNow();
    }

    public void LoadData()
    {
        SaveStore.KeepInMemory(DataKey);
        state = SaveStore.LoadSafely(DataKey, DataKey, state);
        state.Link(idleReferences);
    }

    /// <summary>Writes the records of all buildings now, and the wallet if it has changed. Failures reach the caller.</summary>
    public void CacheBuildingPersistData()
    {
        if (_save.IsPending) _save.RunNow();
        else WriteBuildings();
    }

    /// <summary>Takes over the prices and levels of the configuration.</summary>
    public void LoadRemoteConfig()
    {
        if (state.TakeRemoteLevels(idleReferences)) SaveData();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance != this) return;
        if (idleReferences == null) idleReferences = Find<IdleReferences>()!;
        foreach (var currency in idleReferences.currencies) _currenciesById.Add(currency.id, currency);
        LoadData();
        LoadBuildings();
        LaundryRemoteConfig.OnRemoteConfigReady += OnRemoteConfigReady;
    }

    protected override void OnQuit()
    {
        Payout.PayAll();
        base.OnQuit();
    }

    static int AmountOf(Currency currency) => Instance.state.GetCurrencyAmountBy(currency);

    /// <summary>Writes buildings and wallet. Buildings go first: dying in between may give money back, but never takes a purchase away.</summary>
    void WriteAll()
    {
        try
        {
            WriteBuildings();
            onSaving?.Invoke();
            var file = SaveStore.KeepInMemory(DataKey);
            file.Save(DataKey, Count());
            file.Write();
        }
        catch
        {
            SaveData();
            throw;
        }
    }

    void TryWriteBuildings()
    {
        try
        {
            CacheBuildingPersistData();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "Saving buildings");
        }
    }

    static void WriteBuildings()
    {
        var file = SaveStore.KeepInMemory(IdleFiles.Buildings);
        file.SetAll(persistentBuildings);
        file.Write();
    }

    void LoadBuildings()
    {
        buildingUniqueKeyConnection.Resolve();
        var file = SaveStore.KeepInMemory(IdleFiles.Buildings);
        foreach (var connection in buildingUniqueKeyConnection.Connections)
        {
            if (!file.Has(connection.uniqueKey)) continue;
            if (SaveStore.LoadSafely<BuildingPersistData?>(connection.uniqueKey, IdleFiles.Buildings, null) is { } record)
                persistentBuildings[connection.uniqueKey] = record;
        }
    }

    void OnRemoteConfigReady(bool isReady, string? error)
    {
        LaundryRemoteConfig.OnRemoteConfigReady -= OnRemoteConfigReady;
        if (isReady) LoadRemoteConfig();
    }
}
