namespace _Game.Scripts;

/// <summary>Where a machine for couches rests. Whoever stops there takes it, or puts it back. Its zone calls it.</summary>
public sealed class CouchCleaningZone : Component
{
    /// <summary>The machine can't be taken yet.</summary>
    public bool zoneLock;

    public CouchMachine.MachineTypes targetMachineType;
    public CouchMachine targetMachine = null!;
    public CarpetPlayerBrain player = null!;

    public void OnZoneComplete()
    {
        if (zoneLock) return;
        var handler = player.playerCouchCleaningHandler;
        if (handler.GetEquipmentState(targetMachineType))
        {
            handler.UnequipMachine(targetMachineType);
            return;
        }
        handler.EquipMachine(targetMachineType);
        player.CarpetCleaningMachineSelector.ChangeMachine(CarpetCleaningMachineType.None, isInUse: true);
    }

    protected override void OnStart() => targetMachine.ResolveDependencies(this);
}
