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

    CarpetPlayerBrain _brain = null!;

    public void OnZoneComplete()
    {
        if (zoneLock) return;
        _brain.playerCouchCleaningHandler.UnequipAllMachines();
        var selector = _brain.CarpetCleaningMachineSelector;
        bool isTaken = selector.currentCleaningMachineType == carpetCleaningMachineType;
        selector.ChangeMachine(isTaken ? CarpetCleaningMachineType.None : carpetCleaningMachineType, isInUse: true);
    }

    /// <summary>Whoever takes another machine, also one for couches, no longer has the one from here.</summary>
    public void OnCarpetMachineChanged(CarpetCleaningTuple change)
    {
        if (change.isInUse) machineModel.Active = change.machineType != carpetCleaningMachineType;
    }

    protected override void OnCreate() => _brain = GameManager.Instance.GetPlayerBrain<CarpetPlayerBrain>(SceneType.Carpet);

    protected override void OnEnable() => CarpetManager.OnCarpetMachineChanged += OnCarpetMachineChanged;

    protected override void OnDisable() => CarpetManager.OnCarpetMachineChanged -= OnCarpetMachineChanged;
}
