using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Knows how many carpet stations are free, and so how many carpets the player may carry. Lives in the carpet shop.</summary>
public sealed class CleanManager : Singleton<CleanManager>
{
    public static int currentUnlockedCarpetCount = 1;

    /// <summary>After each new count.</summary>
    public static event Action? onCarpetAreaUnlocked;

    public CleanManager() => dontDestroy = false;

    static CleanManager() => Statics.OnReset(() => (currentUnlockedCarpetCount, onCarpetAreaUnlocked) = (1, null));
}
