namespace _Game.Scripts;

/// <summary>Where a machine waits. Whoever stops there takes it, or puts back the one he has. Its zone calls it.</summary>
public sealed class CarpetCleanerZone : Component
{
    /// <summary>Shown while the machine is here.</summary>
    public SceneObject machineModel = null!;

    /// <summary>The machine can't be taken yet.</summary>
    public bool zoneLock;

    public CarpetCleaningMachineType carpetCleaningMachineType;
    public CarpetPlayerBrain player = null!;

    /// <summary>The machine is here and can be taken; otherwise the zone waits for it.</summary>
    public bool hasMachine1 = true;

    /// <summary>Raised when somebody has taken the machine or put it back.</summary>
    public event Action? onChanged;

    public bool IsInHand => player.CarpetCleaningMachineSelector.currentCleaningMachineType == carpetCleaningMachineType;

    public void OnZoneComplete()
    {
        if (zoneLock) return;
        player.playerCouchCleaningHandler.UnequipAllMachines();
        bool isTaken = hasMachine1;
        var inHand = isTaken ? carpetCleaningMachineType : CarpetCleaningMachineType.None;
        player.CarpetCleaningMachineSelector.ChangeMachine(inHand, isInUse: true);
        SetHasMachine(!isTaken);
        onChanged.Raise();
    }

    /// <summary>Brings the machine back when the player takes another one, for carpets or couches.</summary>
    public void OnCarpetMachineChanged(CarpetCleaningTuple change)
    {
        if (change.isInUse && change.machineType != carpetCleaningMachineType) SetHasMachine(true);
    }

    protected override void OnEnable() => CarpetManager.OnCarpetMachineChanged += OnCarpetMachineChanged;

    protected override void OnDisable() => CarpetManager.OnCarpetMachineChanged -= OnCarpetMachineChanged;

    void SetHasMachine(bool isHere)
    {
        hasMachine1 = isHere;
        machineModel.Active = isHere;
    }
}
