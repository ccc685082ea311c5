/*
 * Sets up scenes from the carpet shop: a couch going through its cleaning, the machines, the couch
 * kinds and the golden room. The builders are iterators, so nothing is made until the caller asks
 * for the first value. Two of them share AddPusher for a person with a running machine. The couch
 * scene is driven by CleanCouches, where a single looping clock sets trucks, road, couch, foam and
 * guns each frame, so their times have to fit together.
 */
using System.Numerics;
using _Game.Scripts;
using Quenvar.Art;
using Quenvar.Art.Carpet;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>Things of the carpet shop as models.</summary>
static class CarpetShop
{
    /// <summary>From the game's camera to what it looks at.</summary>
    const float Distance = 28.3f;

    public static IEnumerable<float> BuildCouches(SceneRoot scene)
    {
        Scenes.Create("Lawn", build: lawn => Grounds.Lawn(lawn, 0, 24, 60, 30));
        var room = Scenes.Create("Couches", null, made => made.Add<CouchCleaningExtender>());
        CleanCouches(CouchRoom.Build(room));
        room.Open();
        Staging.AddCamera(new(0, 0, 22.4f), Distance);
        yield return 1;
    }

    /// <summary>All machines in a row, pushed by people.</summary>
    public static IEnumerable<float> BuildMachines(SceneRoot scene)
    {
        Scenes.Create("Floor", build: floor => Grounds.Tiles(floor, -9.6f, -9.6f, 16, 16, (_, _) => 0xE2DCF5));
        for (int i = 0; i < 6; i++)
        {
            var place = Scenes.Create("Place", build: made =>
            {
                made.Position = new((i % 2 - 0.5f) * 3.2f, 0, 3.9f - i / 2 * 3.3f);
                // Yaw alternates between 150 and 210 degrees, which turns the two columns of
                // people to opposite sides.
                made.EulerAngles = new(0, 150 + i % 2 * 60, 0);
            });
            // The six places take the machine values 1 to 6 in order; 0 is left out.
            place.AddPusher(i % 2 == 0 ? Cast.MainCharacter : Cast.WomanMainCharacter, (CarpetCleaningMachineType)(i + 1));
        }
        Staging.AddCamera(new(0, 0, -0.4f), 17);
        yield return 1;
    }

    /// <summary>The three kinds: as they come, under foam, and clean.</summary>
    public static IEnumerable<float> BuildSeats(SceneRoot scene)
    {
        Scenes.Create("Floor", build: floor => Grounds.Tiles(floor, -9.6f, -9.6f, 16, 16, (_, _) => 0xFFE6CF));
        for (int i = 0; i < 9; i++)
        {
            // Columns are the kinds 1 to 3, rows the states. The integer division i % 3 / 2 is 1
            // in the third column alone, which moves that couch by 0.3: the x places are -3, -0.3
            // and 2.7.
            var couch = CouchLook.Build(Scenes.Create("Couch", build: made =>
                made.Position = new(i % 3 * 2.7f - 3 + i % 3 / 2 * 0.3f, 0, 4.4f - i / 3 * 4)), i % 3 + 1);
            couch.Dirt = i < 6 ? 1 : 0;
            couch.Foam = i / 3 == 1 ? 1 : 0;
            // Lumps show in the middle row, except 3, 10, 17 and so on, which leaves gaps in the
            // foam.
            for (int lump = 0; lump < couch.Model.ChildCount; lump++) couch.Model.Child(lump).Active = i / 3 == 1 && lump % 7 != 3;
        }
        Staging.AddCamera(new(0.35f, 0, 0.6f), 29.7f);
        yield return 1;
    }

    public static IEnumerable<float> BuildGolden(SceneRoot scene)
    {
        var room = GoldenRoom.Build();
        var place = Scenes.Create("Player", build: made =>
        {
            made.Position = CarpetPlan.GoldenRoom + new Vector3(-1, 0, -4);
            made.EulerAngles = new(0, 20, 0);
        });
        place.AddPusher(Cast.MainCharacter, CarpetCleaningMachineType.WaterCleanerMachine);
        for (int i = 0; i < 3; i++)
        {
            // Takes the pieces 6, 10 and 14, so the room must have at least 15. They rise to 1.2,
            // 1.7 and 2.2 and swing back without end.
            var piece = room.Pieces[i * 4 + 6];
            piece.MoveYTo(1.2f + i * 0.5f, 0.9f).Ease(Ease.OutSine).Loops(-1, LoopKind.Yoyo);
            piece.RotateTo(new Vector3(25 - i * 30, i * 40, 30), 0.9f).Loops(-1, LoopKind.Yoyo);
        }
        Staging.AddCamera(CarpetPlan.GoldenRoom + new Vector3(0, 0, 0.9f), Distance);
        yield return 1;
    }

    /// <summary>Somebody with a machine at work before him.</summary>
    public static Cleaner AddPusher(this SceneObject parent, Outfit outfit, CarpetCleaningMachineType machine)
    {
        var place = parent.Marker("Pusher", default);
        place.AddPerson(outfit, 0, 0, 0, "UsingFoamer");
        var cleaner = Cleaner.Build(place, machine);
        cleaner.IsWorking = true;
        return cleaner;
    }

    /// <summary>One couch comes, foams up, gets clean and leaves; then the next one does.</summary>
    static void CleanCouches(CouchRoom rooms)
    {
        // Has to outlast the last step below, the taker's departure, which ends at second 18.9. At
        // the wrap the couch jumps back to the bringer's load.
        const float round = 21;
        var couch = CouchLook.Build(Scenes.Create("Couch"), 3);
        // The room's own guns give way to the two that are added here with people to hold them.
        foreach (var gun in rooms.Guns) gun.Object.Active = false;
        CouchGun foamer = AddCleaner(-1.9f, 25, Cast.MainCharacter, isWater: false),
            washer = AddCleaner(1.6f, -25, Cast.WomanMainCharacter, isWater: true);
        Scenes.Create("Line", build: made => made.Animate(seconds =>
        {
            // Starting at second 5 shows the couch in place with the first tenth of its foam. Foam
            // grows until 8.6, and water takes it off from 9.5 to 13.5.
            float time = (seconds + 5) % round, foam = Share(time, 4.6f, 4), water = Share(time, 9.5f, 4);
            float come = Share(time, 2, 2), leave = Share(time, 14.6f, 2);
            // A difference of two shares goes up to 1 and back to 0: the truck is near from 1.5 to
            // 5, and its door is open from 1.9 to 4.3, while the couch moves from 2 to 4.
            Drive(rooms.Bringer, -1, Share(time, 0, 1.5f) - Share(time, 5, 1.5f), Share(time, 1.5f, 0.4f) - Share(time, 4.3f, 0.4f));
            Drive(rooms.Taker, 1, Share(time, 12, 1.5f) - Share(time, 17.4f, 1.5f), Share(time, 13.6f, 0.4f) - Share(time, 16.8f, 0.4f));
            rooms.Road.Offset = (come + leave) * 8;
            var stop = CarpetPlan.CouchPlace with { Y = CouchRoad.Top };
            // Must follow both Drive calls: while come is 0 or leave is 1 the couch takes the
            // load's place of this frame and so rides along with the truck.
            couch.Object.Position = leave > 0 ? Vector3.Lerp(stop, rooms.Taker.Load.Position, leave)
                : Vector3.Lerp(rooms.Bringer.Load.Position, stop, come);
            couch.Object.LocalScale = new(0.6f + 0.4f * (come - leave));
            couch.Dirt = 1 - water;
            couch.Foam = foam - water;
            int lumps = couch.Model.ChildCount;
            // The factor 5 scatters the order. Of 12 lumps, lump 1 has rank 5: it appears once
            // foam passes 5/12 and goes when water does.
            for (int i = 0; i < lumps; i++) couch.Model.Child(i).Active = i * 5 % lumps < foam * lumps && i * 5 % lumps >= water * lumps;
            foamer.Target = Aim(foam);
            washer.Target = Aim(water);
        }));

        static float Share(float time, float start, float length) => Math.Clamp((time - start) / length, 0, 1);

        // Share stops at exactly 0 and 1, so a gun has no target before and after its own job. In
        // between, the target swings about three times across the couch.
        static Vector3? Aim(float share) => share is > 0 and < 1 ? CarpetPlan.CouchPlace + new Vector3(MathF.Sin(share * 20) * 1.2f, 0.85f, 0) : null;

        static void Drive(DeliveryTruck truck, int side, float near, float open)
        {
            // The trucks stand on opposite sides of the couch place, as side flips the sign of x.
            float x = float.Lerp(CarpetPlan.TruckFar, CarpetPlan.TruckNear, Numbers.Smooth(near));
            truck.Object.Position = CarpetPlan.CouchPlace with { X = side * x };
            truck.Door.LocalEulerAngles = Vector3.Lerp(DeliveryTruck.Closed, DeliveryTruck.Opened, open);
        }

        static CouchGun AddCleaner(float x, float yaw, Outfit outfit, bool isWater)
        {
            var place = Scenes.Create("Player", build: made =>
            {
                made.Position = CarpetPlan.CouchPlace + new Vector3(x, 0, -2.3f);
                made.EulerAngles = new(0, yaw, 0);
            });
            place.AddPerson(outfit, 0, 0, 0, "UsingCouchCleaner");
            return CouchGun.Build(place, isWater);
        }
    }
}
