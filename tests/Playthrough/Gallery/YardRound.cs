using System.Numerics;
using Quenvar.Art;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>Sends one car after another to a bay, lets the bay work on it, and drives it out again.</summary>
sealed class YardRound : Component
{
    const float Seconds = 36, AtGate = 0.1f, PastGate = 0.14f, In = 0.2f, Out = 0.87f;

    /// <summary>Takes the car and the share of its stay that is over.</summary>
    Action<YardCar, float> _work = null!;

    Course _way = null!;
    float _start, _gate, _stop;
    YardCar _car = null!;

    public Vector3 CarPlace => _car.Object.Position;

    public static YardRound Add(SceneObject yard, YardSection section, int bay, int number, Action<YardCar, float> work) =>
        yard.Marker("Round", Vector3.Zero).Add<YardRound>(round =>
    {
        round._way = new(section.Way(bay), 3.4f);
        round._gate = Reach(CarWashPlan.Queues);
        round._stop = Reach(0);
        round._work = work;
        round._start = 0.28f + bay / (float)section.Bays.Length;
        round._car = new(round.Object, number);

        // The way never leads back to the front.
        float Reach(float z)
        {
            float distance = 0;
            while (round._way.PlaceAt(distance).Z < z) distance += 0.05f;
            return distance;
        }
    });

    float Share => ((float)Clock.GameTime / Seconds + _start) % 1;

    /// <summary>Whoever comes in the middle finds what has been done by then.</summary>
    protected override void OnCreate()
    {
        for (float past = In; past < Share; past += 0.01f) _work(_car, Numbers.InverseLerp(In, Out, past));
    }

    protected override void OnFrame()
    {
        float share = Share;
        _work(_car, Numbers.InverseLerp(In, Out, share));
        if (share < PastGate) Place(_gate * Eases.At(Ease.OutSine, MathF.Min(1, share / AtGate)));
        else if (share < In) Place(float.Lerp(_gate, _stop, Numbers.Smooth((share - PastGate) / (In - PastGate))));
        else if (share > Out) Place(float.Lerp(_stop, _way.Length, Eases.At(Ease.InSine, (share - Out) / (1 - Out))));
        else Place(_stop);
    }

    void Place(float distance) => _way.Carry(_car.Object, distance, 0.8f);
}
