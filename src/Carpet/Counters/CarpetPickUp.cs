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

    /// <summary>Calls a customer when clean carpets lie here for him.</summary>
    public void OnItemAdded(ResourceItem item) => CarpetCustomerController.Instance.MoveCustomerFromWaitingLine(item.carpetCustomerType);

    /// <summary>Gives a customer as many carpets of his kind as he has brought, and he goes. Without any he waits.</summary>
    public void OnCustomerCame(CarpetCustomerBrain customer)
    {
        var hands = customer.CustomerStacker;
        for (int i = 0; i < customer.CarpetCount; i++)
        {
            var item = checkOutInputStorage.checkOutOutputStorage.GetLastCollectible(hands.collectibleCurrencies);
            if (item != null) hands.AddOneItem(item, isAnimated: true, beyondCapacity: true);
        }
        if (hands.IsHolding) customer.GetOutOfCurrentLine();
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
