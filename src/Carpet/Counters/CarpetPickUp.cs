using PlovikStudio.ArcadeIdleSystem.Utils;

namespace _Game.Scripts.Carpet;

/// <summary>The counter at which customers get their clean carpets and pay.</summary>
public sealed class CarpetPickUp : Building
{
    const float JumpSeconds = 0.3f;

    static readonly Wait NoteWait = Wait.Seconds(0.1f);

    /// <summary>The pile that gets what customers pay.</summary>
    public CurrencyStorage currencyStorage = null!;

    /// <summary>Where the customers' money jumps from.</summary>
    public SceneObject moneyJumpStartPos = null!;

    /// <summary>Where clean carpets are put; customers take them from its other half.</summary>
    public CheckOutInputStorage checkOutInputStorage = null!;

    /// <summary>Calls a customer when a clean carpet lies here for him.</summary>
    public void OnItemAdded(ResourceItem item)
    {
        if (checkOutInputStorage.items.Count >= LaundryRemoteConfig.Current.carpetCustomerStackCapacity)
            CarpetCustomerController.Instance.MoveCustomerFromWaitingLine(item.carpetCustomerType);
    }

    /// <summary>Gives a customer a carpet of his kind, and he goes. Without one he waits.</summary>
    public void OnCustomerCame(CarpetCustomerBrain customer)
    {
        var item = checkOutInputStorage.checkOutOutputStorage.GetLastCollectible(customer.CustomerStacker.collectibleCurrencies);
        if (item == null) return;
        customer.CustomerStacker.AddOneItem(item, isAnimated: true, beyondCapacity: true);
        customer.GetOutOfCurrentLine();
    }

    public void OnTakeItem(ResourceItem? item) => DropMoneys(item!.carpetCustomerType);

    /// <summary>Lets the pile make the notes that a customer pays, so that it pays what is missing if the player goes meanwhile.</summary>
    public void DropMoneys(CarpetCustomerType type)
    {
        var configs = LaundryRemoteConfig.Current;
        int count = type switch
        {
            CarpetCustomerType.Vip => configs.moneyCountPerVipCarpet,
            CarpetCustomerType.Bug => configs.moneyCountPerBugCarpet,
            CarpetCustomerType.Repair => configs.moneyCountPerRepairCarpet,
            _ => configs.moneyCountPerCarpet,
        };
        currencyStorage.StartRoutine(currencyStorage.GenerateItems(
            currencyStorage.currencies[0].template!, moneyJumpStartPos, count, ProduceMethod.JumpOut, JumpSeconds, pause: NoteWait));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        CleanManager.OnCustomerGetsInPickUp += OnCustomerCame;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        CleanManager.OnCustomerGetsInPickUp -= OnCustomerCame;
    }

    protected override void OnStart() => currencyStorage.eachCurrencyValue = LaundryRemoteConfig.Current.carpetMoneyValue;
}
