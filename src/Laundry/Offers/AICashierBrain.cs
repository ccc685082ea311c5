namespace _Game.Scripts;

/// <summary>
/// A cashier who looks after the money once he is hired. The first time he may only come for a trial: then he goes back to his place and can be
/// hired for good. What he does at the desk is wired by the scene.
/// </summary>
public sealed class AICashierBrain : HelperBrain
{
    /// <summary>Money from which on the player can afford the cashier, and is shown him.</summary>
    const int MinMoney = 200;

    const float TurnSeconds = 0.4f;
    const int CameraPriority = 20;

    /// <summary>Where the cashier offers himself, and where he works.</summary>
    public SceneObject startPos = null!, checkOut = null!;

    /// <summary>The offers of the laundry, to which the cashier belongs.</summary>
    public RewardOfferManager offers = null!;

    /// <summary>Raised when the cashier begins to work, and when he stops.</summary>
    public readonly WiredEvent onEnable = new(), onDisable = new();

    SceneObject _target = null!;

    protected override void OnEnable()
    {
        base.OnEnable();
        Agent.Enabled = false;
        if (rewardOffer.IsUnlocked) TakeUpPost();
        else if (rewardOffer.CanBeTried) IdleInventory.onMoneyChange += ShowHimOnceAffordable;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        IdleInventory.onMoneyChange -= ShowHimOnceAffordable;
    }

    protected override void StartWorking()
    {
        IdleInventory.onMoneyChange -= ShowHimOnceAffordable;
        if (rewardOffer.IsOnTrial) StartRoutine(GoBackAfterTrial());
        GoTo(checkOut);
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (IsDestinationReach) Arrive();
    }

    /// <summary>Puts a cashier at the desk who was hired in an earlier run.</summary>
    void TakeUpPost()
    {
        Position = checkOut.Position;
        Rotation = checkOut.Rotation;
        onEnable.Raise();
    }

    void GoTo(SceneObject target)
    {
        _target = target;
        Agent.Enabled = true;
        Agent.GoTo(target.Position);
    }

    void Arrive()
    {
        Agent.Enabled = false;
        Object.RotateTo(_target.Rotation, TurnSeconds);
        if (_target == checkOut) onEnable.Raise();
        else
        {
            rewardOffer.EndTrial();
            StartRoutine(Wave());
        }
    }

    IEnumerator GoBackAfterTrial()
    {
        yield return Wait.Seconds(LaundryRemoteConfig.Current.cashierDemoDuration);
        onDisable.Raise();
        ShowHim();
        GoTo(startPos);
    }

    /// <summary>Draws the player's attention to the cashier once there is enough money, and not with each visit.</summary>
    void ShowHimOnceAffordable()
    {
        if (IdleInventory.TotalMoney <= MinMoney) return;
        IdleInventory.onMoneyChange -= ShowHimOnceAffordable;
        if (offers.TryMarkAsSeen(RewardOfferType.Cashier)) ShowHim();
    }

    void ShowHim() => offers.cameras.ShowObject(Object, priority: CameraPriority, isUnasked: true);
}
