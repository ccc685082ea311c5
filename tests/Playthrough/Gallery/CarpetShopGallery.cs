/*
 * Builds still scenes of the carpet shop's machines and couch kinds, and one of the golden room
 * with moving pieces. Each builder is an iterator that lays out its models from a loop index and
 * then sets the camera. AddPusher supplies the person and running machine, and other scenes can
 * call it, too.
 */
using Quenvar.Art.Carpet;

namespace Quenvar.Playthrough;

/// <summary>Things of the carpet shop as models.</summary>
static class CarpetShopGallery
{
    /// <summary>From the game's camera to what it looks at.</summary>
    const float CameraDistance = 28.3f;

    /// <summary>All machines, pushed by people on foot and on a flying carpet.</summary>
    public static IEnumerable<float> BuildMachines(LoadedScene scene)
    {
        Scenes.Create("Floor", build: floor => FloorModels.LayTiles(floor, -9.6f, -9.6f, 16, 16, (_, _) => 0xE2DCF5));
        for (int i = 0; i < 12; i++)
        {
            // Columns 2 and 3 fly, columns 0 and 1 walk.
            bool isFlying = i % 4 > 1;
            var host = Scenes.Create("Place", build: made =>
            {
                made.Position = new((i % 4 - 1.5f) * 3, 0, 3.9f - i / 4 * 3.3f);
                made.EulerAngles = new(0, 150 + i % 2 * 60, 0);
            });
            // Each row shows two machines, first on foot, then flying: index 6 is row 1, column 2
            // and gives 1 * 2 + 0 + 1 = 3, the same as index 4.
            var cleaner = host.AddPusher(
                isFlying ? PlayerSkins.Of(SkinTypes.Ottoman) : Townspeople.MainCharacter, (CarpetCleaningMachineType)(i / 4 * 2 + i % 2 + 1));
            if (!isFlying) continue;
            // The figure exists only after AddPusher has put the person below the host.
            host.FindInChildren<Figure>(includesInactive: true)!.ClipPlayer.Set("WithCarpet", value: true);
            // A machine without a rug stays as it is. One with a rug must have wheels, too, as
            // they are swapped for it.
            if (!cleaner.Rug) continue;
            cleaner.Rug!.Active = true;
            cleaner.Wheels!.Active = false;
        }
        Staging.AddCamera(new(0, 0, -0.4f), 19);
        yield return 1;
    }

    /// <summary>The three kinds: as they come, under foam, and clean.</summary>
    public static IEnumerable<float> BuildSeats(LoadedScene scene)
    {
        Scenes.Create("Floor", build: floor => FloorModels.LayTiles(floor, -9.6f, -9.6f, 16, 16, (_, _) => 0xFFE6CF));
        for (int i = 0; i < 9; i++)
        {
            var couch = CouchView.Build(Scenes.Create("Couch", build: made =>
                made.Position = new(i % 3 * 2.7f - 3 + i % 3 / 2 * 0.3f, 0, 4.4f - i / 3 * 4)), i % 3 + 1);
            // The rows are dirty, dirty under foam, and clean: dirt covers indexes 0 to 5, foam 3
            // to 5.
            couch.DirtShare = i < 6 ? 1 : 0;
            couch.FoamShare = i / 3 == 1 ? 1 : 0;
            for (int lump = 0; lump < couch.Model.ChildCount; lump++) couch.Model.Child(lump).Active = i / 3 == 1 && lump % 7 != 3;
        }
        Staging.AddCamera(new(0.35f, 0, 0.6f), 29.7f);
        yield return 1;
    }

    public static IEnumerable<float> BuildGolden(LoadedScene scene)
    {
        var room = GoldenRoomBuilder.Build();
        var host = Scenes.Create("Player", build: made =>
        {
            made.Position = CarpetPlan.GoldenRoomPlace + new Vector3(-1, 0, -4);
            made.EulerAngles = new(0, 20, 0);
        });
        host.AddPusher(Townspeople.MainCharacter, CarpetCleaningMachineType.WaterCleanerMachine);
        for (int i = 0; i < 3; i++)
        {
            var piece = room.Pieces[i * 4 + 6];
            piece.MoveYTo(1.2f + i * 0.5f, 0.9f).Ease(Ease.OutSine).Loops(-1, LoopKind.Yoyo);
            // The three end poses differ, with pitches of 25, -5 and -35 degrees and yaws of 0, 40
            // and 80, so the pieces don't turn alike.
            piece.RotateTo(new Vector3(25 - i * 30, i * 40, 30), 0.9f).Loops(-1, LoopKind.Yoyo);
        }
        Staging.AddCamera(CarpetPlan.GoldenRoomPlace + new Vector3(0, 0, 0.9f), CameraDistance);
        yield return 1;
    }

    /// <summary>Somebody with a machine at work before him.</summary>
    public static CarpetMachineView AddPusher(this SceneObject parent, Outfit outfit, CarpetCleaningMachineType machine)
    {
        var host = parent.AddEmpty("Pusher", default);
        // Person and machine share one host, so whoever moves or turns it takes both along. The
        // clip is the same for all machines.
        host.AddPerson(outfit, 0, 0, 0, "UsingFoamer");
        var cleaner = CarpetMachineView.Build(host, machine);
        cleaner.IsWorking = true;
        return cleaner;
    }
}
