/*
 * Fills the town with movement that needs nothing from the player. Add puts everything under one
 * "Life" object: walkers and a dog, a car and two boats, then ripples, ducks and clouds, and the
 * streams of water and foam. Whatever travels is sent round a course from TownPlan by RoundTrip,
 * with a speed, a share of the course at which it starts and a distance at which it cuts corners.
 * Clouds drift by an endless tween instead, and ripples ask the two Pick methods for their places.
 */
using Quenvar.Art.CarWash;
using Quenvar.Art.Town;

namespace Quenvar.SceneBuilders;

/// <summary>Adds what moves in town without a purpose: people, a car, boats, clouds, water, a flag.</summary>
static class TownLifeBuilder
{
    const float CloudDriftDistance = 5, CloudDriftSeconds = 40, HornVolume = 0.35f, HopSeconds = 0.45f;

    /// <summary>Distance from a corner at which people cut it.</summary>
    const float CornerCutDistance = 0.9f;

    /// <summary>
    /// Mostly upwards, so that the car hops rather than swells.
    /// </summary>
    static readonly Vector3 HopScale = new(0.06f, 0.2f, 0.06f);

    /// <summary>
    /// Positive gravity brings the spray's drops down again, while the foam's slightly negative one
    /// lets its bubbles rise as they grow.
    /// </summary>
    static readonly ParticleLook
        Spray = new(ParticleShape.Drop)
        {
            Colour = 0xD9F6FF, Size = 0.22f, EndSize = 0.16f, LifeSeconds = 1, Speed = 3.4f, ScatterSpeed = 0.9f, Radius = 0.1f, Gravity = 7,
        },
        Greeting = ParticleLooks.Joy with { Size = 0.7f, EndSize = 1.1f, Radius = 0.5f },
        Foam = new(ParticleShape.Bubble)
        {
            Size = 0.3f, EndSize = 0.7f, LifeSeconds = 3, Speed = 1, ScatterSpeed = 0.5f, Radius = 1.6f, Gravity = -0.3f,
        };

    /// <summary>People who go for a walk: by which of the town's ways, how far on it they begin, and how fast they are.</summary>
    static readonly (Outfit Outfit, int Stroll, float StartShare, float Speed)[] PassersBy =
    [
        (Townspeople.Schoolgirl, 0, 0.1f, 1.5f), (Townspeople.Gardener, 1, 0.2f, 1.2f),
        (Townspeople.Student, 2, 0.3f, 1.5f), (Townspeople.Painter, 2, 0.8f, 1.3f),
    ];

    /// <summary>
    /// The foam rises over the first plot in TownPlan.Plots, so that entry has to stay the
    /// laundry's.
    /// </summary>
    public static void Add(SceneObject town) => Scenes.Create("Life", town, life =>
    {
        AddPeople(life);
        AddTraffic(life);
        AddWater(life);
        life.AddEmpty("Water", TownPlan.FountainPlace + new Vector3(0, 1.7f, 0)).AddStream(Spray, 26, flows: true);
        // The laundry is at work.
        life.AddEmpty("Foam", TownPlan.Plots[0].Place + new Vector3(0, 7.6f, 0)).AddStream(Foam, 2.2f, flows: true);
    });

    static void AddPeople(SceneObject life)
    {
        // Counts on across all walkers, two for each: the first gets strangers 0 and 1, the fourth
        // 6 and 7. Declared inside the loop, it would give all of them the same two.
        int strangerNumber = 0;
        foreach (var (outfit, stroll, startShare, speed) in PassersBy)
            Scenes.Create("Passer-by", life, made =>
            {
                // Somebody else may come this way at the next visit.
                var figures = PeopleProps.AddFigures(
                    made, outfit, Townspeople.MakeCustomer(strangerNumber++), Townspeople.MakeCustomer(strangerNumber++));
                // Chooses among three figures: the walker's own outfit and the two strangers.
                made.Add<RandomPicker>(it => it.elements = figures.ConvertAll(static figure => figure.Object));
                RoundTrip.Send(made, speed, startShare, CornerCutDistance, TownPlan.Strolls[stroll]);
            });
        Scenes.Create("Dog", life, made =>
        {
            PetFigure.Build(made, PetLooks.Corgi);
            // Same way and speed as the gardener, who starts at 0.2: the dog begins 2.5 percent of
            // the way ahead and keeps that lead. Change the two together.
            RoundTrip.Send(made, 1.2f, 0.225f, CornerCutDistance, TownPlan.Strolls[1]);
        });
    }

    static void AddTraffic(SceneObject life)
    {
        Scenes.Create("Car", life, car =>
        {
            CarView.Build(car, CarModels.Small, Palette.Yellow).ShowLook(CarView.CleanLook);
            // So long that whoever stands before it isn't hidden behind it when it comes from the front.
            car.Add<BoxCollider>(bumper =>
            {
                // With a length of 4.6 around z 2, the box reaches from 0.3 behind the car's
                // origin to 4.3 before it. It is a trigger, so it notices people without pushing
                // them.
                bumper.Centre = new(0, 0.8f, 2);
                bumper.Size = new(1.6f, 1.6f, 4.6f);
                bumper.IsTrigger = true;
            });
            var greeting = car.AddEmpty("Greeting", new(0, 1.8f, 0.6f)).AddBurst(Greeting, 3);
            // Its driver is patient, but lets whoever stands before him know.
            RoundTrip.Send(car, 4, 0.05f, 1.1f, TownPlan.CarCourse).OnHeldUp += () =>
            {
                SoundManager.Instance.PlaySound(SoundType.CarHorn1, HornVolume);
                car.PunchScale(HopScale, HopSeconds, swings: 3);
                greeting.Play();
            };
        });
        Sail(Palette.Red, 1.6f, 0.14f, TownPlan.NearBoatCourse);
        Sail(Palette.Teal, 1.1f, 0.62f, TownPlan.FarBoatCourse);

        // The corner distance of 12, against 0.9 for walkers, gives the boats wide turns.
        void Sail(uint colour, float speed, float startShare, Vector3[] course) => Scenes.Create("Boat", life, boat =>
        {
            boat.Show(TownModels.Boat, colour);
            RoundTrip.Send(boat, speed, startShare, 12, course);
        });
    }

    static void AddWater(SceneObject life)
    {
        // Ripples gets the methods themselves rather than finished places, so places can be picked
        // anew as needed.
        Ripples.Add(life, 26, PickPlaceOnSea);
        Ripples.Add(life, 5, PickPlaceOnRiver);
        for (int i = 0; i < 3; i++)
        {
            // The large duck starts at 0.5 of the course, the small ones at 0.43 and 0.36. As all
            // swim at the same speed, they stay in line behind it.
            var (size, startShare) = (i == 0 ? 1.2f : 0.8f, 0.5f - i * 0.07f);
            Scenes.Create("Duck", life, duck =>
            {
                duck.LocalScale = new(size);
                duck.Show(TownModels.Duck);
                RoundTrip.Send(duck, 0.7f, startShare, 0.8f, TownPlan.DuckCourse);
            });
        }
        foreach (var (place, size) in TownPlan.Clouds)
            Scenes.Create("Cloud", life, cloud =>
            {
                cloud.LocalPosition = place;
                cloud.LocalScale = new(size);
                cloud.Show(TownModels.Cloud);
                // Goes 5 units along x in 40 seconds and back in as many, so a cloud stays near
                // its planned place.
                cloud.LocalMoveXTo(place.X + CloudDriftDistance, CloudDriftSeconds).Ease(Ease.InOutSine).Loops(Tween.EndlessLoops, LoopKind.Yoyo);
            });
    }

    static Vector3 PickPlaceOnSea()
    {
        // Angle and scale give a point in an elliptical ring around the island. At angle 0, x is 0
        // and z lies between 1.28 and 1.9 times the half depth plus 1.
        float angle = GameRandom.Cosmetic.Float(0, MathF.Tau), distanceScale = GameRandom.Cosmetic.Float(1.28f, 1.9f);
        return new(MathF.Sin(angle) * (IslandModels.HalfWidth + 4) * distanceScale, IslandModels.SeaHeight + 0.03f,
            MathF.Cos(angle) * (IslandModels.HalfDepth + 1) * distanceScale);
    }

    static Vector3 PickPlaceOnRiver()
    {
        // The random 0 or 1 becomes -1 or 1 and so picks the side of the town. Starting at 3 keeps
        // ripples away from the middle, where the bridge crosses.
        float x = GameRandom.Cosmetic.Float(3, IslandModels.HalfWidth) * (GameRandom.Cosmetic.Int(0, 2) * 2 - 1);
        // Follows the river's bend at this x, up to half a unit to either side of its middle line.
        return new(x, IslandModels.SeaHeight + 0.1f, IslandModels.RiverZAt(x) + GameRandom.Cosmetic.Float(-0.5f, 0.5f));
    }
}
