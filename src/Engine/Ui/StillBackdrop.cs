namespace Quenvar.Engine;

/// <summary>
/// While one of these is on, the world shows as a still, soft picture behind the interface. Belongs on windows that stop the game's time.
/// </summary>
public sealed class StillBackdrop : Component
{
    static int s_count;

    static StillBackdrop() => Statics.OnReset(() => s_count = 0);

    public static bool IsWanted => s_count > 0;

    protected override void OnEnable() => s_count++;

    protected override void OnDisable() => s_count = Math.Max(0, s_count - 1);
}
