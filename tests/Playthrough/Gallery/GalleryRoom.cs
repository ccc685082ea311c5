/*
 * Puts together a playable room in steps: floor and walls, obstacles, walker with camera, then
 * window and zone. Build is an iterator, so each step runs when the caller asks for the next
 * value, and the zone is missing until it is asked on past 0.7. The walker has to come before the
 * camera that follows it and the zone that refers to it. AddModel makes the plain meshes for room
 * and obstacles.
 */
namespace Quenvar.Playthrough;

/// <summary>A small room that shows one of everything the engine does: somebody to steer, things in the way, a zone, a window and sounds.</summary>
static class GalleryRoom
{
    const float Width = 9.6f, Depth = 12, TileWidth = 1.2f, WallHeight = 1.6f;

    static readonly (Vector3 Place, Vector3 Size, uint Colour)[] Obstacles =
    [
        (new(-3, 0, 3.6f), new(1.6f, 1.7f, 1.4f), 0x5CB8F5), (new(-1, 0, 3.6f), new(1.6f, 1.7f, 1.4f), 0x5CB8F5),
        (new(2.6f, 0, 1.2f), new(1.2f, 0.9f, 3), 0xFF8F78), (new(-2.6f, 0, -2.4f), new(1.4f, 0.5f, 1.4f), 0xFFC94D),
    ];

    public static IEnumerable<float> Build(LoadedScene scene)
    {
        BuildRoom();
        yield return 0.3f;
        foreach (var (place, size, colour) in Obstacles) AddObstacle(place, size, colour);
        yield return 0.5f;
        var walker = AddWalker();
        AddCamera(walker.Object);
        yield return 0.7f;
        var window = GalleryWindow.Build();
        AddZone(walker, window);
    }

    static void BuildRoom()
    {
        // Two meshes serve all 80 tiles, 8 by 10. Half a tile is added to each place because it
        // names the tile's middle: the first lies at -4.2, -5.4.
        var light = Shape.Model(shape => shape.Paint(0xFBE9D2).Tile(TileWidth, TileWidth));
        var dark = Shape.Model(shape => shape.Paint(0xF5DFC3).Tile(TileWidth, TileWidth));
        Scenes.Create("floor", null, floor =>
        {
            floor.Add<WalkableFloor>(area => area.Size = new(Width, Depth));
            for (int x = 0; x < Width / TileWidth; x++)
                for (int z = 0; z < Depth / TileWidth; z++)
                    AddModel("tile", floor, (x + z) % 2 == 0 ? light : dark,
                        new((x + 0.5f) * TileWidth - Width / 2, 0, (z + 0.5f) * TileWidth - Depth / 2));
        });
        var side = Shape.Model(shape => shape.Paint(0x58B9C9).Box(0.3f, WallHeight, Depth)
            .Paint(0xFFFFFF).At(0, WallHeight, 0).Box(0.4f, 0.16f, Depth + 0.4f));
        var back = Shape.Model(shape => shape.Paint(0x6CC7D4).Box(Width + 0.6f, WallHeight, 0.3f)
            .Paint(0xFFFFFF).At(0, WallHeight, 0).Box(Width + 0.6f, 0.16f, 0.4f));
        // Moved out by half the thickness of 0.3, so that the walls stand beside the floor and not
        // on it. The back is 0.6 wider to cover the ends of both sides. The front has no wall, as
        // the camera looks in from there.
        AddModel("wall", null, side, new(-Width / 2 - 0.15f, 0, 0));
        AddModel("wall", null, side, new(Width / 2 + 0.15f, 0, 0));
        AddModel("wall", null, back, new(0, 0, Depth / 2 + 0.15f));
    }

    static void AddObstacle(Vector3 place, Vector3 size, uint colour)
    {
        var box = AddModel("box", null, Shape.Model(shape => shape.Paint(colour).Box(size.X, size.Y, size.Z, 0.16f)), place);
        // Blocks the same ground that the box covers; its height matters for the look alone.
        box.Add<GroundBlocker>(blocker => blocker.Size = new(size.X, size.Z));
    }

    internal static GalleryWalker AddWalker() => Scenes.Create("walker", null, walker =>
    {
        walker.Position = new(0, 0, -1);
        // The stick and the agent go on before GalleryWalker, which looks both up in its OnCreate.
        walker.Add<Stick>();
        walker.Add<GroundAgent>();
        walker.Add<PhysicsBody>();
        walker.Add<CapsuleCollider>(body =>
        {
            // Half the height, so the capsule reaches from the ground up to 1.8.
            body.Centre = new(0, 0.9f, 0);
            body.Radius = 0.3f;
            body.Height = 1.8f;
        });
        walker.Add<SoundSource>();
        walker.Add<GalleryWalker>();
        Figure.BuildBelow(walker, Townspeople.MainCharacter);
    }).Find<GalleryWalker>()!;

    internal static void AddCamera(SceneObject target)
    {
        Scenes.Create("camera", null, o => o.Add<CameraRig>());
        Scenes.Create("shot", null, o => o.Add<CameraShot>(shot =>
        {
            shot.Follow = target;
            shot.LookAt = target;
            // As far up as back, which looks down at 45 degrees from about 28.3 away.
            shot.FollowOffset = new(0, 20, -20);
            shot.FieldOfViewDegrees = 32;
            shot.Priority = 1;
        }));
    }

    static void AddZone(GalleryWalker walker, GalleryWindow window) => Scenes.Create("zone", null, host =>
    {
        // The same place as the last point of GalleryBot.Round. Move both together, or the bot
        // waits beside the zone for a window.
        host.Position = new(1.8f, 0, -2.8f);
        host.Add<FloorMark>();
        host.Add<BoxCollider>(box =>
        {
            // Raised by half its height, so the trigger stands on the floor and reaches 1 to each
            // side of the zone's middle.
            box.Centre = new(0, 1, 0);
            box.Size = new(2, 2, 2);
            box.IsTrigger = true;
        });
        host.Add<GalleryZone>(zone =>
        {
            zone.Walker = walker;
            zone.Window = window;
        });
        Scenes.Create("label", host, label =>
        {
            // Slightly above the ground, so that the text isn't lost in the floor.
            label.LocalPosition = new(0, 0.05f, 0);
            label.LocalEulerAngles = new(-90, 180, 0);
            var panel = label.Add<WorldPanel>();
            Elements.AddText(panel.Content, "STAND\nHERE", Style.Outlined(60, Style.Ink)).Fill();
        });
    });

    static SceneObject AddModel(string name, SceneObject? parent, MeshData mesh, Vector3 place) => Scenes.Create(name, parent, model =>
    {
        model.LocalPosition = place;
        model.Add<MeshView>(view => view.Mesh = mesh);
    });
}
