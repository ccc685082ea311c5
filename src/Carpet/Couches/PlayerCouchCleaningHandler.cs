namespace _Game.Scripts;

/// <summary>Knows which machine for couches the player has in hand and which one works. Owned by his brain; stands and machines call it.</summary>
public sealed class PlayerCouchCleaningHandler
{
    static readonly int CouchCleanerFlag = NameHash.Of("UsingCouchCleaner"), WalkingFlag = NameHash.Of("IsWalking");

    public static event Action<CouchMachine.MachineTypes>? onMachineEquipped, onMachineUnequipped;

    readonly List<MachineStateContainer> _machineActivityStates = [], _machineEquipmentStates = [];
    PlayerBrain _playerBrain = null!;

    /// <summary>A machine works, which keeps the player's legs walking.</summary>
    bool _isAnyMachineWorking;

    static PlayerCouchCleaningHandler() => Statics.OnReset(() =>
    {
        onMachineEquipped = null;
        onMachineUnequipped = null;
    });

    public void ResolveDependencies(PlayerBrain playerBrain)
    {
        _playerBrain = playerBrain;
        foreach (var type in Enum.GetValues<CouchMachine.MachineTypes>())
        {
            _machineActivityStates.Add(new(type));
            _machineEquipmentStates.Add(new(type));
        }
        playerBrain.onCharacterAnimatorChanged += OnCharacterAnimatorChanged;
    }

    /// <summary>Gives the player a machine and takes any other one away.</summary>
    public void EquipMachine(CouchMachine.MachineTypes type)
    {
        foreach (var machine in _machineEquipmentStates)
        {
            machine.state = machine.machineType == type;
            (machine.state ? onMachineEquipped : onMachineUnequipped).Raise(machine.machineType);
        }
        SetFlag(CouchCleanerFlag, value: true);
    }

    public void UnequipMachine(CouchMachine.MachineTypes type)
    {
        StateOf(_machineEquipmentStates, type).state = false;
        onMachineUnequipped.Raise(type);
        if (!IsAnyMachineEquipped()) SetFlag(CouchCleanerFlag, value: false);
    }

    public void UnequipAllMachines()
    {
        foreach (var machine in _machineEquipmentStates)
            if (machine.state) UnequipMachine(machine.machineType);
    }

    public bool IsAnyMachineEquipped() => _machineEquipmentStates.Exists(static machine => machine.state);

    public bool GetEquipmentState(CouchMachine.MachineTypes type) => StateOf(_machineEquipmentStates, type).state;

    /// <summary>Notes that a machine begins or stops to work.</summary>
    public void SetMachineActivity(CouchMachine.MachineTypes type, bool isActive)
    {
        StateOf(_machineActivityStates, type).state = isActive;
        bool isAnyActive = _machineActivityStates.Exists(static machine => machine.state);
        if (isAnyActive == _isAnyMachineWorking) return;
        _isAnyMachineWorking = isAnyActive;
        SetFlag(WalkingFlag, isAnyActive);
    }

    /// <summary>Takes all machines away when the player gets another animator, which doesn't know what he held.</summary>
    void OnCharacterAnimatorChanged() => UnequipAllMachines();

    void SetFlag(int flag, bool value) => _playerBrain.Character.CharacterSwitcher.CharacterAnimatorController.SetAnimBool(flag, value);

    static MachineStateContainer StateOf(List<MachineStateContainer> states, CouchMachine.MachineTypes type) =>
        states.Find(machine => machine.machineType == type)!;

    sealed class MachineStateContainer(CouchMachine.MachineTypes machineType)
    {
        public readonly CouchMachine.MachineTypes machineType = machineType;
        public bool state;
    }
}
