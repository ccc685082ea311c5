namespace _Game.Scripts;

/// <summary>Connects the player's cleaning machines with the rest of the carpet shop, where it lives.</summary>
public sealed class CarpetManager : Singleton<CarpetManager>
{
    /// <summary>The building whose purchase brings the upgrades.</summary>
    public Building upgradeRoom = null!;

    public CarpetUpgradePanel carpetUpgradePanel = null!;

    /// <summary>Called when the player has taken another machine, or none.</summary>
    public static event Action<CarpetCleaningTuple>? OnCarpetMachineChanged;

    /// <summary>Called when the player's machine has come to a carpet that it can work on, or has left it.</summary>
    public static event Action<bool>? OnCarpetHitStateChanged;

    public CarpetManager() => dontDestroy = false;

    static CarpetManager() => Statics.OnReset(() =>
    {
        OnCarpetMachineChanged = null;
        OnCarpetHitStateChanged = null;
    });

    public static void InvokeOnCarpetHitStateChanged(bool isOnCarpet) => OnCarpetHitStateChanged.Raise(isOnCarpet);

    public static void InvokeOnCarpetMachineChanged(CarpetCleaningTuple machine) => OnCarpetMachineChanged.Raise(machine);
}
