using System.Numerics;
using _Game.Scripts;
using Quenvar.Art;
using Quenvar.Art.Carpet;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>The carpet shop as a model: everything stands where the plan says and moves, but nobody does business yet.</summary>
static class CarpetShop
{
    /// <summary>From the game's camera to what it looks at.</summary>
    const float Distance = 28.3f;

    /// <summary>The rooms open one after the other.</summary>
    public static IEnumerable<float> BuildRooms(SceneRoot scene) => Build(new(0, 0, 5), (shot, hall, rooms) =>
    {
        for (int i = 0; i < rooms.All.Length; i++)
        {
            var room = rooms.All[i];
            bool isLast = i == rooms.All.Length - 1;
            Later.Game(2 + i * 4, () =>
            {
                OpenRoom(room, hall, isLast);
                shot.Object.MoveZTo(room.GardenAt - 6 - 20, 1.5f).Ease(Ease.InOutSine);
            });
        }
        Scenes.Create("Life", build: made => made.Animate(time =>
            rooms.BugCarpet.Open = rooms.TornCarpet.Open = Numbers.Smooth((time - 4) / 2)));
        FillRooms(rooms);
    });

    public static IEnumerable<float> BuildStations(SceneRoot scene) => Build(new(0, 0, 9.4f), (_, hall, rooms) =>
    {
        OpenAtOnce(hall, rooms, 2);
        FillRooms(rooms);
        foreach (var carpet in new[] { rooms.BugCarpet, rooms.TornCarpet }) carpet.Open = 1;
        rooms.Machines[0].Object.Active = false;
        Push(CarpetCleaningMachineType.BugVacuum, rooms.BugCarpet, 2);
        rooms.Machines[2].Object.Active = false;
        rooms.TornCarpet.Show(CarpetLook.Designs[2], isClean: false, isTorn: true);
        Push(CarpetCleaningMachineType.RepairMachine, rooms.TornCarpet, 4, CarpetSurfaces.Mended);
    });

    /// <summary>All machines in a row, pushed by people.</summary>
    public static IEnumerable<float> BuildMachines(SceneRoot scene)
    {
        Scenes.Create("Floor", build: floor => Grounds.Tiles(floor, -9.6f, -9.6f, 16, 16, (_, _) => 0xE2DCF5));
        for (int i = 0; i < 6; i++)
        {
            var place = Scenes.Create("Place", build: made =>
            {
                made.Position = new((i % 2 - 0.5f) * 3.2f, 0, 3.9f - i / 2 * 3.3f);
                made.EulerAngles = new(0, 150 + i % 2 * 60, 0);
            });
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
            var couch = CouchLook.Build(Scenes.Create("Couch", build: made =>
                made.Position = new(i % 3 * 2.7f - 3 + i % 3 / 2 * 0.3f, 0, 4.4f - i / 3 * 4)), i % 3 + 1);
            if (i < 3) continue;
            couch.Dirt = i < 6 ? 1 : 0;
            for (int lump = 0; lump < couch.Model.ChildCount; lump++)
            {
                if (i < 6 && lump % 7 == 3) continue;
                couch.Model.Child(lump).Active = i < 6;
                couch.Spread(couch.Model.Child(lump).Position, i < 6 ? CouchLook.Foamed : CouchLook.Clean, 0.4f);
            }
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
            var piece = room.Pieces[i * 4 + 6];
            piece.MoveYTo(1.2f + i * 0.5f, 0.9f).Ease(Ease.OutSine).Loops(-1, LoopKind.Yoyo);
            piece.RotateTo(new Vector3(25 - i * 30, i * 40, 30), 0.9f).Loops(-1, LoopKind.Yoyo);
        }
        Staging.AddCamera(CarpetPlan.GoldenRoom + new Vector3(0, 0, 0.9f), Distance);
        yield return 1;
    }

    static IEnumerable<float> Build(Vector3 middle, Action<CameraShot, CarpetHall, CarpetRooms> fill)
    {
        var hall = CarpetHall.Build();
        var rooms = CarpetRooms.Build();
        fill(Staging.AddCamera(middle, Distance), hall, rooms);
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

    static void OpenAtOnce(CarpetHall hall, CarpetRooms rooms, int count)
    {
        foreach (var room in rooms.All[..count])
        {
            room.Show(isOpen: true);
            hall.Garden.LocalPosition = new(0, 0, room.GardenAt);
        }
        hall.Promise.Active = count < rooms.All.Length;
    }

    /// <summary>The garden makes room, walls sink and rise, floors and furniture pop up.</summary>
    static void OpenRoom(ShopRoom room, CarpetHall hall, bool isLast)
    {
        hall.Garden.LocalMoveZTo(room.GardenAt, 0.5f).Ease(Ease.InOutQuad);
        if (isLast) hall.Promise.Active = false;
        foreach (var one in room.ClosingObjects) one.Active = false;
        foreach (var wall in room.ClosingWalls) wall.ScaleZTo(5, 0.35f);
        Later.Game(0.5f, () =>
        {
            foreach (var one in room.ClosingWalls) one.Active = false;
            foreach (var one in room.OpeningObjects) one.Active = true;
            foreach (var floor in room.Floors)
            {
                floor.Active = true;
                floor.LocalScale = default;
                floor.ScaleTo(1, 0.35f).Ease(Ease.OutQuad);
            }
            foreach (var wall in room.OpeningWalls)
            {
                wall.Active = true;
                wall.LocalScale = new(100, 100, 5);
                wall.ScaleZTo(100, 0.35f).Ease(Ease.OutBack);
            }
        });
        Later.Game(1, () =>
        {
            foreach (var one in room.Furniture.Concat(room.Stations))
            {
                var size = one.LocalScale;
                one.Active = true;
                one.LocalScale = default;
                one.ScaleTo(size, 0.5f).Ease(Ease.OutBack);
            }
        });
    }

    static void FillRooms(CarpetRooms rooms)
    {
        var random = new Random(4);
        for (int i = 0; i < 16; i++)
        {
            float x = random.NextSingle() * 3.6f - 1.8f, z = random.NextSingle() * 2.2f - 1.1f;
            BugLook.Build(rooms.BugCarpet.Object.Marker("Bug", new(x, 0.08f, z), new(0, random.Next(360), 0)), i).IsMoving = i % 3 != 0;
        }
        for (int i = 0; i < rooms.SelfCleaners.Count; i++)
        {
            rooms.SelfCleaners[i].Take(rooms.SelfCleaners[i].Tube.PutRoll(CarpetLook.Designs[i], isClean: i == 1));
            rooms.SelfCleaners[i].IsWorking = i != 1;
            rooms.SelfCleaners[i].Object.AddPerson(Cast.Customer(i + 50), 0, 1.5f, 180 + i * 20);
        }
    }

    /// <summary>Walks rounds on a carpet behind a machine at work, which may bring out a look.</summary>
    static void Push(CarpetCleaningMachineType machine, LaidCarpet carpet, float pace, int look = 0) => Scenes.Create("Player", build: made =>
    {
        var cleaner = made.AddPusher(Cast.MainCharacter, machine);
        made.Animate(time =>
        {
            var (sin, cos) = MathF.SinCos(time / pace + 2.2f);
            made.Position = carpet.Position + new Vector3(cos * 1.1f, 0.08f, sin * 0.7f);
            made.EulerAngles = new(0, MathF.Atan2(-sin * 1.1f, cos * 0.7f) / Angles.ToRadians, 0);
            if (look == 0) return;
            var spot = carpet.Sheet.ToLocal(cleaner.Spot.Position);
            carpet.Layer.Source = look;
            carpet.Layer.Stroke(new(spot.X, spot.Z), new(spot.X, spot.Z), 0.55f);
        });
    });
}
