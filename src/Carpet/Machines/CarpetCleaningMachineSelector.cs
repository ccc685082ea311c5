using _Game.Scripts.Carpet.CarpetMachines;

namespace _Game.Scripts;

/// <summary>One of the machines that hang on the player.</summary>
public sealed record CarpetMachineTypeMatcher(CarpetCleaningMachineType carpetCleaningMachineType, CarpetCleaningMachine carpetCleaningMachine);

/// <summary>
/// Shows the one machine that the player has, if any, and lets him hold it. Sits beside his brain, which tells it when he comes and goes.
/// </summary>
public sealed class CarpetCleaningMachineSelector : Component
{
    static readonly int
        CarpetSceneFlag = NameHash.Of("InCarpetScene"), FoamerFlag = NameHash.Of("UsingFoamer"),
        WaterCleanerFlag = NameHash.Of("UsingWaterCleaner"), BugMachineFlag = NameHash.Of("UsingBugMachine");

    public CarpetCleaningMachineType currentCleaningMachineType;

    /// <summary>All machines that the player can have here, one for each type.</summary>
    public List<CarpetMachineTypeMatcher> carpetMachineTypeMatchers = [];

    readonly Dictionary<CarpetCleaningMachineType, CarpetCleaningMachine> _machines = [];

    public CarpetCleaningMachine? MachineInHand => _machines.GetValueOrDefault(currentCleaningMachineType);

    /// <summary>The player's animator, whose arms hold the machine.</summary>
    CharacterAnimatorController PlayerAnimator => FindInParents<PlayerCharacter>()!.CharacterSwitcher.CharacterAnimatorController;

    /// <param name="type">The machine to show; None empties the player's hands.</param>
    /// <param name="isInUse">Whether the player took or returned the machine himself.</param>
    public void ChangeMachine(CarpetCleaningMachineType type, bool isInUse)
    {
        if (type == currentCleaningMachineType) return;
        Show(currentCleaningMachineType, isShown: false);
        Show(type, isShown: true);
        CarpetManager.InvokeOnCarpetMachineChanged(new(type, isInUse));
        currentCleaningMachineType = type;
        PersistManager.Instance.LastSelectedFoamerMachine = type;
    }

    public void OnSpawn() => PlayerAnimator.SetAnimBool(CarpetSceneFlag, value: true);

    public void OnDespawn()
    {
        ChangeMachine(CarpetCleaningMachineType.None, isInUse: false);
        PlayerAnimator.SetAnimBool(CarpetSceneFlag, value: false);
    }

    protected override void OnCreate()
    {
        foreach (var (type, machine) in carpetMachineTypeMatchers) _machines.Add(type, machine);
        // Asked first, as setting it saves the player's record.
        if (PersistManager.Instance.LastSelectedFoamerMachine != CarpetCleaningMachineType.None)
            PersistManager.Instance.LastSelectedFoamerMachine = CarpetCleaningMachineType.None;
    }

    void Show(CarpetCleaningMachineType type, bool isShown)
    {
        if (type == CarpetCleaningMachineType.None) return;
        _machines[type].Object.Active = isShown;
        PlayerAnimator.SetAnimBool(FlagOf(type), isShown);
    }

    static int FlagOf(CarpetCleaningMachineType type) => type switch
    {
        CarpetCleaningMachineType.FoamerMachine or CarpetCleaningMachineType.RepairMachine => FoamerFlag,
        CarpetCleaningMachineType.WaterCleanerMachine or CarpetCleaningMachineType.PaintMachine => WaterCleanerFlag,
        _ => BugMachineFlag,
    };
}
