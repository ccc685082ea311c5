namespace _Game.Scripts;

/// <summary>
/// Slows the player down and brings the camera near while he is on a carpet that his machine can work on.
/// Owned by his brain; hears what his body touches.
/// </summary>
public sealed class PlayerCarpetHandler
{
    /// <summary>Tag of stations on which a carpet lies open.</summary>
    public const string CarpetTag = "Carpet";

    const string WalkingFlag = "IsWalking";
    const float WorkSpeedScale = 0.5f, RepairSpeedScale = 0.25f;

    CarpetPlayerBrain _playerBrain = null!;
    bool _isOnCarpet, _isZoomed;

    /// <summary>When the player's machine last stood on a carpet that it can work on, in game time.</summary>
    public double LastWorkTime { get; private set; } = double.NegativeInfinity;

    PlayerCharacter Body => _playerBrain.Character;

    CarpetCleaningMachineType Machine => _playerBrain.CarpetCleaningMachineSelector.currentCleaningMachineType;

    float MachineSpeedScale => Machine == CarpetCleaningMachineType.RepairMachine ? RepairSpeedScale : WorkSpeedScale;

    public void ResolveDependencies(CarpetPlayerBrain brain) => _playerBrain = brain;

    /// <summary>Forgets what the last visit left behind.</summary>
    public void OnSpawn()
    {
        _isOnCarpet = false;
        _isZoomed = false;
        _playerBrain.speedMultiplier = 1;
        Body.onTriggerStay += OnTriggerStay;
        Body.onTriggerExit += OnTriggerExit;
    }

    public void OnDespawn()
    {
        _playerBrain.speedMultiplier = 1;
        Body.onTriggerStay -= OnTriggerStay;
        Body.onTriggerExit -= OnTriggerExit;
    }

    void OnTriggerStay(Collider other)
    {
        var station = other.Object.Tag == CarpetTag ? other.Find<CarpetStation>() : null;
        if (station == null) return;
        bool fits = Machine != CarpetCleaningMachineType.None && Machine == station.WantedMachine;
        if (fits) LastWorkTime = Clock.GameTime;
        SetZoom(fits);
        SetOnCarpet(fits);
    }

    void OnTriggerExit(Collider other)
    {
        if (other.Object.Tag != CarpetTag) return;
        SetOnCarpet(false);
        SetZoom(false);
    }

    void SetZoom(bool isNear)
    {
        if (_isZoomed == isNear) return;
        _isZoomed = isNear;
        _playerBrain.cameraZoomer.SetZoom(isNear);
    }

    void SetOnCarpet(bool isOnCarpet)
    {
        if (_isOnCarpet == isOnCarpet) return;
        _isOnCarpet = isOnCarpet;
        _playerBrain.speedMultiplier = isOnCarpet ? MachineSpeedScale : 1;
        Body.CharacterSwitcher.CharacterAnimatorController.SetAnimBool(WalkingFlag, isOnCarpet);
        _playerBrain.ChangeSpeed();
    }
}
