namespace _Game.Scripts;

/// <summary>
/// A customer who never leaves the roads: gives his shoes away at one stop and waits at another until he has clean ones. Trades only while he
/// stands at a stop. Hears when his road stops him.
/// </summary>
public sealed class ShoeCustomer : Component, IHasCustomerStacker
{
    static readonly Wait CheckWait = Wait.Seconds(0.5f);

    /// <summary>Factor on the speed of this kind of customer while he is on the road.</summary>
    public float speedMultiplier = 1;

    /// <summary>Bubble over the customer's head that says how many pairs he still waits for.</summary>
    public CustomerCount? customerCount;

    LaundryCustomerRoadController _roadWalker = null!;
    ShoeCustomerAnimatorController? _animator;

    public CustomerStacker CustomerStacker { get; set; } = null!;

    protected override void OnCreate()
    {
        var character = Find<Character>()!;
        character.LoadData();
        _roadWalker = Find<LaundryCustomerRoadController>()!;
        _roadWalker.speed = speedMultiplier * character.characterItem.movementSpeed;
        _roadWalker.onMovementChange += OnMovementChange;
        _roadWalker.onStop += OnStopChanged;
        _animator = FindInChildren<ShoeCustomerAnimatorController>(includesInactive: true);
        CustomerStacker = FindInChildren<CustomerStacker>(includesInactive: true)!;
        CustomerStacker.ResolveDependencies();
    }

    /// <summary>Gives the customer a new load each time he comes from the pool.</summary>
    protected override void OnEnable()
    {
        CustomerStacker.Clear();
        CustomerStacker.InitFields();
        CustomerStacker.stackLock = true;
        if (customerCount) customerCount.Object.Active = false;
    }

    void OnStopChanged(bool isStopped)
    {
        CustomerStacker.stackLock = !isStopped;
        OnMovementChange(isStopped);
        if (isStopped) StartRoutine(Trade(isDelivering: CustomerStacker.IsHolding));
    }

    IEnumerator Trade(bool isDelivering)
    {
        if (!isDelivering && customerCount) customerCount.Object.Active = true;
        while (CustomerStacker.CurrentStackState != (isDelivering ? StackStates.Empty : StackStates.Full)) yield return CheckWait;
        _roadWalker.ResumeCustomerMovement();
    }

    void OnMovementChange(bool isStopped)
    {
        if (_animator) _animator.SetMovement(!isStopped, CustomerStacker.IsHolding);
    }
}
