namespace _Game.Scripts;

/// <summary>
/// A VIP, a special customer who walks in by itself with its hands full, waits until the player takes its offer, and is then served before all who
/// wait. The room's <see cref="VipCustomers"/> sends it on each of its ways.
/// </summary>
public sealed class LaundryVipCustomerBrain : LaundryCustomerBrain
{
    const float TurnSeconds = 0.5f;

    public VipCustomerType vipCustomerType;

    /// <summary>Makes the customer's offer where it waits for the player.</summary>
    public RewardPopupZone rewardPopupZone = null!;

    public VipCustomers vipCustomers = null!;

    /// <summary>Turns the customer's figure to the player, but not its offer on the floor. Off until the customer waits.</summary>
    public FaceTarget gaze = null!;

    bool _hasArrived;

    public override bool IsVip => true;

    /// <summary>On his way in the customer counts as moving, or he would fill the counter that he passes.</summary>
    public override bool IsMoving => !_hasArrived;

    /// <summary>Makes this a new VIP of a room, with a load and an offer of its own.</summary>
    public void BecomeVip(VipCustomers room, VipCustomerType type)
    {
        vipCustomers = room;
        ((PickyCustomerStacker)CustomerStacker).firstStorage = room.outputStorage;
        SetCustomerManager(room.customerManager);
        Initialize();
        InitText();
        SetVipCustomerType(type);
    }

    /// <summary>Unlike others, a VIP keeps the load that the scene gives it.</summary>
    public override void Initialize()
    {
        controllingWithNavmesh = true;
        _hasArrived = false;
        if (customerCount) customerCount.Object.Active = false;
        FillStacker();
        CustomerStacker.CollectInStart();
    }

    /// <summary>Writes on the offer what the customer pays.</summary>
    public void InitText()
    {
        rewardPopupZone.itemOutcome = PersistManager.Instance.GameLevel;
        rewardPopupZone.SetDetailText($"+{Currency.Write($"{VipCustomers.Bonus}")}");
    }

    public void SetVipCustomerType(VipCustomerType type)
    {
        vipCustomerType = type;
        if (customerModelSelector) customerModelSelector.Show(customerModelSelector.models[(int)type]);
        var picture = rewardPopupZone.popup.foreGround;
        if (picture) picture.Picture = vipCustomers.modelsByCustomerType[type].image;
    }

    /// <summary>The player may climb a level while the customer waits, who then pays more.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        rewardPopupZone.popup.onWillShow += InitText;
    }

    protected override void OnFrame()
    {
        if (_hasArrived) UpdateGaze();
        else if (IsReached) OnArrived();
        else faceTargetLock = false;
    }

    void UpdateGaze()
    {
        bool isMet = rewardPopupZone.Object.Active && vipCustomers.queueOrder.playerHasCome;
        if (gaze.Enabled == isMet) return;
        gaze.Enabled = isMet;
        if (!isMet) gaze.Object.LocalRotateTo(Vector3.Zero, TurnSeconds);
    }

    /// <summary>Called when the customer has come to where it waits. The very first one of a room is shown to the player.</summary>
    void OnArrived()
    {
        _hasArrived = true;
        rewardPopupZone.Object.Active = true;
        if (vipCustomers.IsFirst)
        {
            vipCustomers.IsFirst = false;
            customerManager.cameras.ShowObject(vipCustomers.onBoardingCamera, isUnasked: true);
        }
        Object.RotateTo(currentTarget!.Rotation, TurnSeconds);
    }
}
