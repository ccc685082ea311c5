namespace Quenvar.Common;

/// <summary>Moves that take a certain time and end exactly at their goal.</summary>
public static class TimedMove
{
    /// <param name="seconds">Game time that the move takes.</param>
    /// <param name="show">Called in every frame with the share of the time that has passed, which is 1 at last.</param>
    public static IEnumerator Run(float seconds, Action<float> show)
    {
        float share = 0;
        for (float passed = 0; share < 1;)
        {
            passed += Clock.Delta;
            share = MathF.Min(1, passed / seconds);
            show(share);
            yield return null;
        }
    }
}
