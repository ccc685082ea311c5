/*
 * Raises a barrier's boom and switches its lights by looking at where the cars of all YardRounds
 * are, found once in OnStart.
 */
using System.Numerics;
using Quenvar.Art.CarWash;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>Opens a barrier while a car drives up to it or through.</summary>
sealed class YardPorter : Component
{
    const float Before = 2.6f, Behind = 3.5f, Seconds = 0.4f;

    public Gate Gate = null!;

    List<YardRound> _rounds = [];
    float _open;

    protected override void OnStart() => _rounds = Scenes.FindAll<YardRound>();

    protected override void OnFrame()
    {
        float x = Object.Parent!.Position.X;
        bool isOpen = false;
        // A car counts within 1.5 sideways, from 2.6 before the barrier to 3.5 behind it.
        foreach (var round in _rounds)
            isOpen |= MathF.Abs(round.CarPlace.X - x) < 1.5f
                && round.CarPlace.Z is > CarWashPlan.Barriers - Before and < CarWashPlan.Barriers + Behind;
        // The boom takes 0.4 seconds for the full way and turns back from wherever it is, while
        // the lights change at once.
        _open = Numbers.MoveTowards(_open, isOpen ? 1 : 0, Clock.Delta / Seconds);
        Gate.Boom.LocalEulerAngles = Vector3.Lerp(Gate.Closed, Gate.Open, Numbers.Smooth(_open));
        Gate.Red.Active = !isOpen;
        Gate.Green.Active = isOpen;
    }
}
