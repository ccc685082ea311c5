namespace _Game.Scripts.Carpet;

/// <summary>
/// The counter at which customers hand their carpets in, one at a time, while the player stands ready or once there is a cashier.
/// Each kind has a pile of its own.
/// </summary>
public sealed class CarpetCheckout : Building
{
    const string CashierKey = "has_cashier";

    static readonly Wait OneSecond = Wait.Seconds(1);

    /// <summary>Where the player stands to serve.</summary>
    public ScalerZone scalerZone = null!;

    public CheckOutInputStorage checkOutInputStorage = null!, checkOutVipInputStorage = null!,
        checkOutBugInputStorage = null!, checkOutRepairInputStorage = null!;

    public ProgressUI progressUI = null!;

    /// <summary>The cashier, hidden until hired, and what is seen when that happens.</summary>
    public SceneObject cashier = null!;
    public ParticleEmitter cashierPopFx = null!;

    public bool hasCashier;

    Wait _pickUpWait = null!;
    Routine? _serving;
    bool _isPickingUp;

    /// <summary>Whether the player has hired a cashier, who stays for good.</summary>
    public static bool IsCashierHired => Preferences.GetInt(CashierKey) == 1;

    public override void Init()
    {
        base.Init();
        _pickUpWait = Wait.Seconds(persistData.produceDuration);
    }

    public void OnCashierBought(bool popFx)
    {
        hasCashier = true;
        Preferences.SetInt(CashierKey, 1);
        Preferences.Flush();
        cashier.Active = true;
        StopListening();
        scalerZone.Object.Active = false;
        OnSnapped();
        if (popFx) cashierPopFx.Play();
    }

    /// <summary>Starts to take carpets in, because somebody is there to serve.</summary>
    public void OnSnapped()
    {
        if (!_isPickingUp) _serving = StartRoutine(StartPickUpProgress());
    }

    /// <summary>Stops to take carpets in, because nobody serves. The one that was being handed over stays with its customer.</summary>
    public void OnUnSnapped()
    {
        _serving?.Stop();
        _isPickingUp = false;
        progressUI.HideUI();
    }

    /// <summary>Makes room for another carpet when somebody has taken one.</summary>
    public void OnItemRemoved(ResourceItem? item)
    {
        if (hasCashier) OnSnapped();
    }

    /// <summary>Takes one carpet after the other in, until <see cref="OnUnSnapped"/> ends it.</summary>
    public IEnumerator StartPickUpProgress()
    {
        _isPickingUp = true;
        while (true)
        {
            var customer = FindCustomer();
            if (customer == null)
            {
                yield return Wait.EndOfFrame;
                continue;
            }
            if (checkOutInputStorage.IsFull)
            {
                yield return OneSecond;
                continue;
            }
            progressUI.SetProgressBar(0);
            progressUI.ShowUI();
            progressUI.ChangeProgressBar(1, persistData.produceDuration);
            yield return _pickUpWait;
            customer.CustomerStacker.DropResourceItem(StorageOf(customer.carpetCustomerType));
            if (customer.CustomerStacker.IsHolding) continue;
            progressUI.HideUI();
            customer.GetOutOfCurrentLine();
        }
    }

    /// <summary>The customer who stands at the counter, once he has turned to it.</summary>
    public static CarpetCustomerBrain? FindCustomer()
    {
        var controller = CarpetCustomerController.Instance;
        var waiting = controller._waitingCustomers[CarpetLineDotType.CheckoutDot];
        return controller.carpetCustomerRoad.checkoutPoint.hasCustomerArrived && waiting.Count > 0 ? waiting[0] : null;
    }

    /// <summary>The pile where carpets of a kind wait for a station.</summary>
    public CheckOutInputStorage StorageOf(CarpetCustomerType type) => type switch
    {
        CarpetCustomerType.Vip => checkOutVipInputStorage,
        CarpetCustomerType.Bug => checkOutBugInputStorage,
        CarpetCustomerType.Repair => checkOutRepairInputStorage,
        _ => checkOutInputStorage,
    };

    protected override void OnEnable()
    {
        base.OnEnable();
        if (hasCashier) return;
        scalerZone.OnActivated += OnSnapped;
        scalerZone.OnDeActivated += OnUnSnapped;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        StopListening();
    }

    protected override void OnStart()
    {
        if (IsCashierHired) OnCashierBought(popFx: false);
    }

    void StopListening()
    {
        scalerZone.OnActivated -= OnSnapped;
        scalerZone.OnDeActivated -= OnUnSnapped;
    }
}
