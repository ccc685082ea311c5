namespace PlovikStudio.RunAfter;

/// <summary>
/// Runs routines for what goes on across scenes and has no component of its own. They end with this one, which the game manager adds.
/// </summary>
public sealed class CoroutineHelper : Component
{
    static CoroutineHelper() => Statics.OnReset(() => Current = null!);

    public static CoroutineHelper Current { get; private set; } = null!;

    public void StartRoutines(IEnumerator routine) => StartRoutine(routine);

    protected override void OnCreate() => Current = this;

    protected override void OnDestroy() => StopAllRoutines();
}
