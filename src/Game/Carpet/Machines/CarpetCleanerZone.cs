using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Where a machine waits. Whoever stops there takes it, or puts back the one he has. Its zone calls it.</summary>
public sealed class CarpetCleanerZone : Component
{
    /// <summary>Nothing can be taken yet.</summary>
    public bool zoneLock;

    /// <summary>Shown while the machine is here.</summary>
    public SceneObject machineModel = null!;

    public CarpetCleaningMachineType carpetCleaningMachineType;

    bool _hasMachine1 = true;
    CarpetPlayerBrain _brain = null!;

    public void OnZoneComplete()
    {
        if (zoneLock) return;
        _brain.playerCouchCleaningHandler.UnequipAllMachines();
        _brain.CarpetCleaningMachineSelector.ChangeMachine(_hasMachine1 ? carpetCleaningMachineType : CarpetCleaningMachineType.None, isInUse: true);
        Show(!_hasMachine1);
    }

    /// <summary>Whoever takes a machine elsewhere no longer has the one from here.</summary>
    public void OnCarpetMachineChanged(CarpetCleaningTuple change)
    {
        if (change.isInUse && change.machineType != CarpetCleaningMachineType.None && change.machineType != carpetCleaningMachineType) Show(true);
    }

    protected override void OnCreate() => _brain = GameManager.Instance.GetPlayerBrain<CarpetPlayerBrain>(SceneType.Carpet);

    protected override void OnEnable() => CarpetManager.OnCarpetMachineChanged += OnCarpetMachineChanged;

    protected override void OnDisable() => CarpetManager.OnCarpetMachineChanged -= OnCarpetMachineChanged;

    void Show(bool hasMachine)
    {
        _hasMachine1 = hasMachine;
        machineModel.Active = hasMachine;
    }
}
