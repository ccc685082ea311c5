namespace _Game.Scripts;

/// <summary>Steers the player in the laundry, where he can ride something for a while and wear gloves that let him carry more.</summary>
public sealed class LaundryPlayerBrain : PlayerBrain
{
    public bool hasGloves;

    readonly WardrobeItemProperties _gloveBonus = new();
    readonly SelfServiceSlapper _selfServiceSlapper = new();
    Routine? _rideableTimer;
    RewardOfferType _ride;
    bool _isOnRideable;

    public override bool IsOnRideable => _isOnRideable;

    static TimerUI? TimerDisplay => LaundryManager.Instance ? LaundryManager.Instance.timerUI : null;

    public override float ForwardSpeed => forwardSpeed * speedMultiplier * speedMultiplier2 * speedMultiplier3;

    public override void ResolveDependencies()
    {
        base.ResolveDependencies();
        _selfServiceSlapper.ResolveDependencies(Character);
    }

    public override void OnSpawn()
    {
        base.OnSpawn();
        _selfServiceSlapper.OnSpawn();
        characterSwitcher.onBreakRideable += BreakActiveRideable;
        CapacityGloves.onCapacityGlovesClaimed += UseCapacityGloves;
    }

    public override void OnDespawn()
    {
        characterSwitcher.onBreakRideable -= BreakActiveRideable;
        CapacityGloves.onCapacityGlovesClaimed -= UseCapacityGloves;
        base.OnDespawn();
        BreakActiveRideable();
        SetCapacityGloves(false);
        _selfServiceSlapper.OnDespawn();
    }

    public override void ChangeSpeed()
    {
        float speed = Character.PersistData.movementSpeed;
        forwardSpeed = speed * movementSpeedFactor * rideableSpeedBoost;
        playerMovement.SetAnimationSpeed(speed / characterItem.movementSpeed);
        playerMovement.SetSpeed(ForwardSpeed);
    }

    public override void UpdateAnimator(SkinTypes skin)
    {
        TakeAnimator();
        if (IsOnRideable) SetRidingPose(_ride, isRiding: true);
        ChangeSpeed();
    }

    /// <summary>
    /// Lets the player ride something, and get off after the time given or that of the configuration. Only a flying carpet can be had without an end.
    /// </summary>
    public void UseRideable(RewardOfferType type, bool isInfinite, float? givenSeconds = null)
    {
        BreakActiveRideable();
        if (!TryGetSpeedAndDuration(type, out float speedFactor, out float usualSeconds)) return;
        _isOnRideable = true;
        _ride = type;
        rideableSpeedBoost = speedFactor;
        ChangeSpeed();
        ShowTrails(false);
        currentRideable = characterRideableSystem ? characterRideableSystem.ShowBy(type, isShown: true) : null;
        if (type == RewardOfferType.Broom && CharacterAnimatorController) CharacterAnimatorController.SetCarrying(false);
        SetRidingPose(type, isRiding: true);
        if (currentRideable is { moveY: true, offset: var height }) DoAction(Action.LocalMoveY, height);
        if (isInfinite && type == RewardOfferType.FlyingCarpet) return;
        float seconds = givenSeconds ?? usualSeconds;
        var display = TimerDisplay;
        if (display) display.StartTimer(seconds, currentRideable?.icon);
        _rideableTimer = StartRoutine(RunAfter(seconds, () => BreakRideable(type)));
    }

    /// <summary>How much faster the player is on a ride, and for how many seconds. False for what can't be ridden.</summary>
    public static bool TryGetSpeedAndDuration(RewardOfferType type, out float speedFactor, out float seconds)
    {
        var configs = LaundryRemoteConfig.Current;
        (speedFactor, seconds) = type switch
        {
            RewardOfferType.Hoverboard => (configs.hoverboardSpeedFactor, configs.hoverboardUsingDuration),
            RewardOfferType.Broom => (configs.broomSpeedFactor, configs.broomUsingDuration),
            RewardOfferType.FlyingCarpet => (configs.carpetSpeedFactor, configs.carpetUsingDuration),
            _ => default,
        };
        return speedFactor != 0;
    }

    public void BreakRideable(RewardOfferType type)
    {
        _rideableTimer?.Stop();
        _rideableTimer = null;
        _isOnRideable = false;
        var display = TimerDisplay;
        if (display) display.StopTimer();
        DoAction(Action.LocalMoveY, 0);
        InvokeOnRideableBroke();
        currentRideable = null;
        rideableSpeedBoost = 1;
        ChangeSpeed();
        ShowTrails(true);
        InvokeOnRideableFinished(type);
        if (characterRideableSystem) characterRideableSystem.ShowBy(type, isShown: false);
        SetRidingPose(type, isRiding: false);
    }

    public void BreakActiveRideable()
    {
        if (IsOnRideable) BreakRideable(_ride);
    }

    public void UseHoverboard(bool isInfinite) => UseRideable(RewardOfferType.Hoverboard, isInfinite);

    public void UseBroom(bool isInfinite) => UseRideable(RewardOfferType.Broom, isInfinite);

    public void UseCarpet(bool isInfinite) => UseRideable(RewardOfferType.FlyingCarpet, isInfinite);

    public void BreakHoverboard() => BreakRideable(RewardOfferType.Hoverboard);

    public void BreakBroom() => BreakRideable(RewardOfferType.Broom);

    public void BreakCarpet() => BreakRideable(RewardOfferType.FlyingCarpet);

    /// <summary>Lets the player ride something that was given to him. Who rides without an end keeps that.</summary>
    public override void Ride(RewardOfferType type, float seconds)
    {
        if (PersistManager.Instance.PlayerOnInfiniteRideable) return;
        DeactivateRideables();
        UseRideable(type, isInfinite: false, seconds);
    }

    /// <summary>Makes room for a ride that was given away: nothing is ridden any more, and none stands on offer.</summary>
    public void DeactivateRideables()
    {
        BreakActiveRideable();
        if (!LaundryManager.Instance) return;
        foreach (var offer in LaundryManager.Instance.rideAbleRewards) offer.Active = false;
    }

    /// <summary>Lets the player carry more, or no longer. That bonus is kept apart from what he wears, which may change meanwhile.</summary>
    public void SetCapacityGloves(bool isWorn)
    {
        if (isWorn == hasGloves) return;
        hasGloves = isWorn;
        _gloveBonus.ResetWardrobeItemProperties(0, LaundryRemoteConfig.Current.gloveCapacityIncreaseValue, 0, 0, 0);
        InventoryController.Instance.SetBonus(_gloveBonus, isWorn);
        characterSwitcher.SetGlove(isWorn);
    }

    /// <summary>Puts the gloves on for so many real seconds. A second claim doesn't lengthen the first.</summary>
    public void UseCapacityGloves(float seconds)
    {
        if (hasGloves) return;
        SetCapacityGloves(true);
        StartRoutine(TakeOffGloves(seconds));
    }

    IEnumerator TakeOffGloves(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        SetCapacityGloves(false);
    }

    static IEnumerator RunAfter(float seconds, System.Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }

    void SetRidingPose(RewardOfferType type, bool isRiding)
    {
        int flag = type switch
        {
            RewardOfferType.Hoverboard => CharacterAnimatorController.WithHoverBoard,
            RewardOfferType.Broom => CharacterAnimatorController.WithBroom,
            RewardOfferType.FlyingCarpet => CharacterAnimatorController.WithCarpet,
            _ => 0,
        };
        if (flag != 0 && CharacterAnimatorController) CharacterAnimatorController.SetAnimBool(flag, isRiding);
    }
}
