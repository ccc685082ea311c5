using System.Diagnostics.CodeAnalysis;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.Managers.Scene;
using PlovikStudio.RemoteConfigs;
using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Configs;

/// <summary>
/// The wallet: all earning and spending, hires, upgrades and the records of buildings. Lives in the managers scene for the whole run and
/// loads at its creation, so everything created later finds its state.
/// </summary>
public sealed partial class IdleInventory : Singleton<IdleInventory>, ISaveData
{
    public IdleState state = new();
    public IdleReferences idleReferences = null!;
    public IdleEvents events = null!;

    readonly Dictionary<string, Currency> _currencyDictionary = [];

    static IdleInventory() => Statics.OnReset(() =>
    {
        persistentBuildings.Clear();
        (onBuildingUnlock, onCharacterUnlock, onCharacterLevelUpgrade, onMoneyChange) = (null, null, null, null);
    });

    /// <summary>After each change of any amount.</summary>
    public static event Action? onMoneyChange;

    public static int TotalMoney => AmountOf(Instance.idleReferences.moneyCurrency);
    public static int TotalDiamond => AmountOf(Instance.idleReferences.diamondCurrency);
    public static int TotalTicket => AmountOf(Instance.idleReferences.ticketCurrency);
    public static int TotalCarpetMoney => AmountOf(Instance.idleReferences.carpetMoneyCurrency);
    public static int TotalCarwashMoney => AmountOf(Instance.idleReferences.carwashMoney);

    public static bool CanBuy(int price) => TotalMoney >= price;

    /// <summary>False for the car wash's money, which has ways of its own.</summary>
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
        float extra = InventoryController.Instance ? InventoryController.Instance.WardrobeItemProperties.extraIncome ?? 0 : 0;
        return extra == 0 ? amount : (int)((extra + 100) / 100 * amount);
    }

    /// <summary>Adds to the main money unless told otherwise.</summary>
    /// <param name="amount">How much.</param>
    /// <param name="currency">Of what.</param>
    /// <param name="increase">Whether the wardrobe's bonus comes on top.</param>
    public static void EarnMoney(int amount, Currency? currency = null, bool increase = false)
    {
        currency ??= Instance.idleReferences.moneyCurrency;
        if (increase) amount = GetBoostedIncomeAmount(amount);
        Instance.UpdateTotal(currency, amount);
        if (SceneController.activeSceneType == SceneType.Laundry) CountForQuests(QuestType.EarnCurrency, amount, currency);
        OnMoneyChange();
    }

    /// <summary>Takes what is there, up to the amount, and says how much that was. Quests count what was asked for.</summary>
    public static int SpendMoney(int amount, Currency? currency = null)
    {
        currency ??= Instance.idleReferences.moneyCurrency;
        CountForQuests(QuestType.SpendCurrency, amount, currency);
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
        OnMoneyChange();
        return taken;
    }

    public void RemoveAmount(Currency currency, int amount) => UpdateTotal(currency, -Math.Abs(amount));

    public void UpdateTotal(Currency currency, int amount)
    {
        state.Add(currency, amount);
        SaveData();
    }

    public bool GetCurrencyByID(string id, [NotNullWhen(true)] out Currency? currency) => _currencyDictionary.TryGetValue(id, out currency);

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance != this) return;
        if (idleReferences == null) idleReferences = Find<IdleReferences>()!;
        foreach (var currency in idleReferences.currencies) _currencyDictionary.Add(currency.id, currency);
        LoadData();
        LoadBuildings();
        LaundryRemoteConfig.OnRemoteConfigReady += OnRemoteConfigReady;
    }

    static int AmountOf(Currency currency) => Instance.state.GetCurrencyAmountBy(currency);

    static void CountForQuests(QuestType type, int amount, Currency currency)
    {
        if (QuestTracker.Instance) QuestTracker.Instance.UpdateQuest(type, amount, currency.id, "");
    }
}
