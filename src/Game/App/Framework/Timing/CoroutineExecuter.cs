using System.Collections;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Calls an action later, on behalf of a component: if that goes first, the action is never called.</summary>
public static class CoroutineExecuter
{
    /// <summary>After real time, whatever the time scale.</summary>
    public static void InvokeDelayed(Component owner, float duration, Action action) => owner.StartRoutine(Cor(duration, action));

    /// <summary>After game time, which may stand still.</summary>
    public static void InvokeDelayedInGame(Component owner, float duration, Action action) => owner.StartRoutine(CorInGame(duration, action));

    public static IEnumerator Cor(float duration, Action action)
    {
        yield return Wait.RealSeconds(duration);
        action();
    }

    public static IEnumerator CorInGame(float duration, Action action)
    {
        yield return Wait.Seconds(duration);
        action();
    }
}
