/*
 * Builds a floor, a camera and two rows of cars, and gives each car an animation that works out
 * its state from the time alone. Wash and Mend turn the time within a round into a share and hand
 * it to Sweep, which draws the border between two looks.
 */
using Quenvar.Art.CarWash;

namespace Quenvar.Playthrough;

/// <summary>Cars from near: three are foamed and washed, and three get rid of their dents and then fresh paint.</summary>
static class CarRoom
{
    const int DentedParts = 4;
    const float SweepSeconds = 4, DentSeconds = 0.8f, RoundSeconds = SweepSeconds * 3;

    static readonly uint[] Paints = [0xF2A516, 0x2C9C98, 0xD93A4E, 0xE8578A, 0x7A55C7, 0x2C74D6];

    public static IEnumerable<float> Build(LoadedScene scene)
    {
        BareFloor.Create(0xE6D9C8, 24, 34);
        Staging.AddCamera(new(0, 0, 0.6f), 18.5f, 53, 60);
        var models = CarModels.Street;
        for (int i = 0; i < Paints.Length; i++)
        {
            bool isBroken = i >= models.Length;
            var (model, paint, start) = (models[i % models.Length].Value, Paints[i], i * 2.6f);
            Scenes.Create("Car", build: host =>
            {
                host.Position = new(i % models.Length * 3.2f - 3.2f, 0, isBroken ? -2.8f : 3.4f);
                host.EulerAngles = new(0, 180, 0);
                var car = CarView.Build(host, model, paint);
                // Runs after the loop has moved on, so it captures isBroken and start, which
                // belong to one turn, and not i. Starts 2.6 seconds apart keep the cars out of
                // step.
                host.Animate(time => (isBroken ? (Action<CarView, float>)Mend : Wash)(car, (time + start) % RoundSeconds));
            });
        }
        yield return 1;
    }

    static void Wash(CarView car, float time)
    {
        bool isFoamed = time > SweepSeconds;
        Sweep(car, isFoamed ? CarView.FoamedLook : CarView.DirtyLook, isFoamed ? CarView.CleanLook : CarView.FoamedLook,
            time / SweepSeconds - (isFoamed ? 1 : 0));
    }

    static void Mend(CarView car, float time)
    {
        // One dent after the other: part 2 goes from second 1.6 to 2.4, the last is done at 3.2,
        // and the paint follows from second 4.
        for (int part = 0; part < DentedParts; part++) car.SetDent(part, 1 - Eases.At(Ease.OutBack, Math.Clamp(time / DentSeconds - part, 0, 1)));
        Sweep(car, CarView.ScratchedLook, CarView.CleanLook, time / SweepSeconds - 1);
    }

    /// <summary>Shows one look before a line across the car, and another behind it.</summary>
    static void Sweep(CarView car, int before, int behind, float share)
    {
        float reach = car.Model.Length / 2 + 0.2f;
        // The whole car is reset first, as the border is drawn anew each frame. With a reach of 2
        // it lies at 1 for a share of 0.25 and stays at -2 from share 1 on.
        car.ShowLook(before);
        if (share <= 0) return;
        car.Surface.Layer.BrushLook = behind;
        car.SpreadLook(reach, reach - MathF.Min(share, 1) * reach * 2);
    }
}
