namespace _Game.Scripts;

/// <summary>Where a machine waits. Whoever stops there takes it, or puts back the one he has. Its zone calls it.</summary>
public sealed class CarpetCleanerZone : Component
{
    const float PopSeconds = 0.35f;

    /// <summary>Shown while the machine is here.</summary>
    public SceneObject machineModel = null!;

    public CarpetCleaningMachineType carpetCleaningMachineType;
    public CarpetPlayerBrain player = null!;

    /// <summary>The machine is here and can be taken; otherwise the zone waits for it.</summary>
    public bool hasMachine1 = true;

    /// <summary>Raised when somebody has taken the machine or put it back.</summary>
    public event Action? onChanged;

    /// <summary>The machine can't be taken yet. Nothing is to be seen of it until then, as one would stand there in vain.</summary>
    public bool zoneLock
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Object.Active = !value;
            if (!value) this.ScaleTo(1, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
        }
    }

    public bool IsInHand => player.CarpetCleaningMachineSelector.currentCleaningMachineType == carpetCleaningMachineType;

    public void OnZoneComplete()
    {
        if (zoneLock) return;
        player.playerCouchCleaningHandler.UnequipAllMachines();
        var inHand = hasMachine1 ? carpetCleaningMachineType : CarpetCleaningMachineType.None;
        player.CarpetCleaningMachineSelector.ChangeMachine(inHand, isInUse: true);
        SetHasMachine(!hasMachine1);
        onChanged.Raise();
    }

    /// <summary>Brings the machine back when the player takes another one for carpets.</summary>
    public void OnCarpetMachineChanged(CarpetCleaningTuple change)
    {
        if (change.isInUse && change.machineType != CarpetCleaningMachineType.None && change.machineType != carpetCleaningMachineType)
            SetHasMachine(true);
    }

    protected override void OnEnable() => CarpetManager.OnCarpetMachineChanged += OnCarpetMachineChanged;

    protected override void OnDisable() => CarpetManager.OnCarpetMachineChanged -= OnCarpetMachineChanged;

    void SetHasMachine(bool isHere)
    {
        hasMachine1 = isHere;
        machineModel.Active = isHere;
    }
}
