namespace _Game.Scripts;

/// <summary>
/// Somebody who washes for himself. His machine tells him when he falls asleep; then he shows a sign until somebody slaps him, and goes on a
/// moment later. Comes from the pool; his road starts him.
/// </summary>
public sealed class LaundrySelfCustomerBrain : CharacterBrain, IHasCustomerStacker
{
    static readonly Wait WakingUpWait = Wait.Seconds(1.3f);

    /// <summary>Sign over the customer's head that asks for help. On it hangs the collider that others slap him by.</summary>
    public SceneObject helpUI = null!;

    /// <summary>Whether the customer will fall asleep; his machine reads and clears it.</summary>
    public bool shouldStuck;

    /// <summary>Whether the customer sleeps and keeps his machine.</summary>
    public bool isStuck;

    LaundrySelfServiceRoadController _roadWalker = null!;
    CustomerModelSelector? _customerModelSelector;
    Action? _onWoken;
    bool _isBeingSlapped;

    static LaundrySelfCustomerBrain() => Statics.OnReset(() =>
    {
        onStuck = null;
        onHelped = null;
        onFirstStuck = null;
    });

    public static event Action<LaundrySelfCustomerBrain>? onStuck, onHelped;

    /// <summary>Raised when a customer gets stuck whom the camera shows, because the player may not know yet what to do.</summary>
    public static event Action<LaundrySelfCustomerBrain>? onFirstStuck;

    public CustomerStacker CustomerStacker { get; set; } = null!;

    /// <summary>Never raised: his road walks the customer, and his looks listen to that.</summary>
    public override Action<Vector3>? OnMovementTick { get; set; }

    LaundrySelfServiceCustomerAc? CustomerAnimator => (LaundrySelfServiceCustomerAc?)CharacterAnimatorController;

    public override void ResolveDependencies()
    {
        ResolveAnimatorDependencies();
        Character.LoadData();
        CustomerStacker = (CustomerStacker)Stacker!;
        CustomerStacker.ResolveDependencies();
        _customerModelSelector = FindInChildren<CustomerModelSelector>(includesInactive: true);
        onCharacterAnimatorChanged += ShowStuck;
    }

    /// <summary>Makes this another customer, with another look and a new load.</summary>
    public void Initialize(LaundrySelfServiceRoadController roadWalker)
    {
        _roadWalker = roadWalker;
        isStuck = _isBeingSlapped = false;
        _onWoken = null;
        helpUI.Active = false;
        if (_customerModelSelector) _customerModelSelector.PickRandom();
        CustomerStacker.Clear();
        CustomerStacker.InitFields();
        CustomerStacker.CollectInStart();
    }

    public void SetStuck(bool value)
    {
        isStuck = value;
        _isBeingSlapped = false;
        ShowStuck();
        if (value) onStuck.Raise(this);
    }

    /// <param name="isShown">Whether the customer wants to be woken.</param>
    /// <param name="onWoken">Called once, when the customer has been woken.</param>
    public void ShowHelpUI(bool isShown, Action? onWoken = null)
    {
        helpUI.Active = isShown;
        if (!isShown) return;
        _onWoken = onWoken;
        var roadManager = _roadWalker.laundrySelfServiceRoadManager;
        if (onFirstStuck is null || !roadManager.IsShowingStuckCustomer()) return;
        if (roadManager.buildingFeedbacks) roadManager.buildingFeedbacks.ShowArrowAndCamTransition(Object, Object, static () => { });
        onFirstStuck.Raise(this);
    }

    /// <summary>Slaps the customer, who wakes when the hand is through. False if he is awake, or being slapped already.</summary>
    /// <param name="hasPlayerSound">Whether the sound that belongs to the player is heard, too.</param>
    public bool PlaySlap(bool hasPlayerSound)
    {
        if (!isStuck || _isBeingSlapped) return false;
        _isBeingSlapped = true;
        StartRoutine(WakeUp(CustomerAnimator ? CustomerAnimator.PlaySlapAnimation(hasPlayerSound) : 0));
        return true;
    }

    protected override void OnCreate() => ResolveDependencies();

    IEnumerator WakeUp(float slapSeconds)
    {
        yield return Wait.Seconds(slapSeconds);
        SetStuck(false);
        yield return WakingUpWait;
        var goOn = _onWoken;
        _onWoken = null;
        goOn.Raise();
        onHelped.Raise(this);
        ShowHelpUI(false);
    }

    void ShowStuck()
    {
        if (CustomerAnimator) CustomerAnimator.SetStuckAnim(isStuck);
    }
}
