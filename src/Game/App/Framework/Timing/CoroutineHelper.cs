namespace PlovikStudio.RunAfter;

/// <summary>Runs routines for whoever has no component of its own. They end with this one.</summary>
public sealed class CoroutineHelper : Component
{
    public void StartRoutines(IEnumerator routine) => StartRoutine(routine);

    protected override void OnDestroy() => StopAllRoutines();
}
