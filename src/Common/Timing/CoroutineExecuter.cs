namespace _Game.Scripts;

/// <summary>Calls an action later, on behalf of a component: if that goes first, the action is never called.</summary>
public static class CoroutineExecuter
{
    /// <summary>Calls an action after seconds of real time, whatever the time scale.</summary>
    public static void InvokeDelayed(Component owner, float delay, Action action) => owner.StartRoutine(Cor(delay, action));

    /// <summary>Calls an action after seconds of game time, which may stand still.</summary>
    public static void InvokeDelayedInGame(Component owner, float delay, Action action) => owner.StartRoutine(CorInGame(delay, action));

    /// <summary>Hides a part and brings it back after real time. The wait runs on the owner, as nothing runs on a hidden object.</summary>
    public static void ShowAfter(this Component owner, SceneObject part, float delay)
    {
        part.Active = false;
        InvokeDelayed(owner, delay, () =>
        {
            if (part) part.Active = true;
        });
    }

    public static IEnumerator Cor(float delay, Action action)
    {
        yield return Wait.RealSeconds(delay);
        action();
    }

    public static IEnumerator CorInGame(float delay, Action action)
    {
        yield return Wait.Seconds(delay);
        action();
    }
}
