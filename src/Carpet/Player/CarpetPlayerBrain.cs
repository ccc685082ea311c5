namespace _Game.Scripts;

/// <summary>Steers the player in the carpet shop, where boots can make him fast for a while.</summary>
public sealed class CarpetPlayerBrain : PlayerBrain, ICarpetUpgradeListener
{
    /// <summary>Whoever fetches the machine for the next step is still at work meanwhile.</summary>
    const float WorkBreakSeconds = 8;

    /// <summary>Whoever steps beside a carpet while he washes it hasn't come for what lies there.</summary>
    const float StepAsideSeconds = 1.5f;

    public float carpetForwardSpeed = 5;

    /// <summary>Shows the machine for carpets that the player has.</summary>
    public CarpetCleaningMachineSelector carpetCleaningMachineSelector = null!;

    /// <summary>What he pushes hangs below it, and is drawn where he is.</summary>
    public SceneObject toolHost = null!;

    /// <summary>The shop's camera, which comes near while the player works.</summary>
    public CarpetCameraZoomer cameraZoomer = null!;

    /// <summary>Boots that are shown while the player is faster.</summary>
    public SceneObject? speedBoostBoots;

    /// <summary>Knows which of the machines for couches the player has.</summary>
    public readonly PlayerCouchCleaningHandler playerCouchCleaningHandler = new();

    /// <summary>Shows on the player what an upgrade does to him.</summary>
    public readonly CarpetUpgradeFxPopper carpetUpgradeFxPopper = new();

    readonly PlayerCarpetHandler _playerCarpetHandler = new();
    Routine? _speedBoost;

    public bool HasSpeedBoots { get; private set; }

    public CarpetCleaningMachineSelector CarpetCleaningMachineSelector => carpetCleaningMachineSelector;

    /// <summary>Most players never put their machine back, so that alone doesn't count.</summary>
    public override bool HasHandsFull => base.HasHandsFull || playerCouchCleaningHandler.IsAnyMachineEquipped()
        || Clock.GameTime < _playerCarpetHandler.LastWorkTime + WorkBreakSeconds;

    public override bool HasBusyHands => base.HasBusyHands || Clock.GameTime < _playerCarpetHandler.LastWorkTime + StepAsideSeconds;

    /// <summary>Whether he has any machine in hand, for carpets or couches.</summary>
    public bool HasMachine => carpetCleaningMachineSelector.currentCleaningMachineType != CarpetCleaningMachineType.None
        || playerCouchCleaningHandler.IsAnyMachineEquipped();

    public override float ForwardSpeed => carpetForwardSpeed * speedMultiplier * speedMultiplier2 * speedMultiplier3;

    public override void ResolveDependencies()
    {
        base.ResolveDependencies();
        _playerCarpetHandler.ResolveDependencies(this);
        playerCouchCleaningHandler.ResolveDependencies(this);
        carpetUpgradeFxPopper.ResolveDependencies(this);
    }

    public override void OnSpawn()
    {
        base.OnSpawn();
        _playerCarpetHandler.OnSpawn();
        carpetCleaningMachineSelector.OnSpawn();
        CarpetUpgradeController.OnCarpetPlayerUpgraded += OnCarpetUpgradeValuesChanged;
        SetCarpetSpeed(CarpetUpgradeController.Instance.GetCurrentValueOfUpgrade(CarpetUpgradeType.MovementSpeed));
        carpetUpgradeFxPopper.OnSpawn();
    }

    public override void OnDespawn()
    {
        playerCouchCleaningHandler.UnequipAllMachines();
        base.OnDespawn();
        _playerCarpetHandler.OnDespawn();
        carpetCleaningMachineSelector.OnDespawn();
        CarpetUpgradeController.OnCarpetPlayerUpgraded -= OnCarpetUpgradeValuesChanged;
        carpetUpgradeFxPopper.OnDespawn();
    }

    public void OnCarpetUpgradeValuesChanged((CarpetUpgradeType Type, float Value) upgrade)
    {
        if (upgrade.Type == CarpetUpgradeType.MovementSpeed) SetCarpetSpeed(upgrade.Value);
    }

    public override void ChangeSpeed()
    {
        float speed = Character.PersistData.movementSpeed;
        playerMovement.SetAnimationSpeed(speed / characterItem.movementSpeed);
        playerMovement.SetSpeed(ForwardSpeed);
    }

    public void SetCarpetSpeed(float speed)
    {
        carpetForwardSpeed = speed;
        playerMovement.SetSpeed(ForwardSpeed);
    }

    /// <summary>Makes the player faster for so many seconds of game time; leaving the shop ends it.</summary>
    public void BoostSpeed(float factor, float seconds)
    {
        EndBoost();
        SceneManager.WhenLeft(BreakCarpetSpeedBoost);
        SetBoost(isOn: true, factor);
        _speedBoost = StartRoutine(EndBoostLater(seconds));
    }

    public void BreakCarpetSpeedBoost(SceneType left) => EndBoost();

    IEnumerator EndBoostLater(float seconds)
    {
        yield return Wait.Seconds(seconds);
        EndBoost();
    }

    void EndBoost()
    {
        if (!HasSpeedBoots) return;
        _speedBoost?.Stop();
        SetBoost(isOn: false, 1);
    }

    void SetBoost(bool isOn, float factor)
    {
        HasSpeedBoots = isOn;
        speedMultiplier2 = factor;
        if (speedBoostBoots) speedBoostBoots.Active = isOn;
        if (speedTrail) speedTrail.Active = isOn;
        ShowTrails(!isOn);
        playerMovement.SetSpeed(ForwardSpeed);
    }
}
