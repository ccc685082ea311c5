/*
 * Builds a closed-off room around a breakable golden carpet and wires the controller that runs it.
 * Build makes only the scenery, the carpet's pieces and the empty spots for money, and hands them
 * back as one record. Add calls Build first, then gives the money spawner the spots, turns each
 * piece into a trigger and passes all of it to the controller together with a camera, the player
 * and the shared business parts. The camera's distance is worked out from the window's shape, so
 * that the walkable width stays in view.
 */
using Quenvar.Art.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the room of the golden carpet, far from the shop, and the places where its money lands.</summary>
static class GoldenRoomBuilder
{
    const uint WallColour = 0xA8326F, FloorColour = 0x5A47A8;
    const int ColumnCount = 16, RowCount = 11, FrontRowCount = 2, MoneySlotCount = 7;
    /// <summary>
    /// Half the width and half the depth of the tiled square, which is centred on the room's
    /// origin. Walls, pillars and wall carpets are placed from these, so changing a tile count
    /// moves them too.
    /// </summary>
    const float Right = ColumnCount * FloorModels.TileSize / 2, Back = RowCount * FloorModels.TileSize / 2;

    /// <summary>How far one can walk from the middle; beyond lies treasure.</summary>
    const float WalkReach = 3.8f;

    /// <summary>Distance from the camera to what it looks at: near, but far enough for a glimpse of the treasure in a narrow window.</summary>
    const float MinCameraDistance = 19.5f, TreasureGlimpseWidth = 0.7f;

    /// <summary>
    /// Up and to the front in equal parts, at 45 degrees. It has length one, so multiplying by a
    /// distance gives exactly that distance: 19.5 puts the camera about 13.8 up and 13.8 to the
    /// front of Middle.
    /// </summary>
    static readonly Vector3 Middle = new(0, 0, -0.1f), DirectionToCamera = Vector3.Normalize(new(0, 1, -1));

    /// <summary>
    /// Heaps of treasure on the right side, with their size; the left side has the same. Narrow windows show those before and behind the room.
    /// </summary>
    static readonly (float X, float Z, float YawDegrees, float Size)[] Heaps =
    [
        (5.6f, 4.8f, 20, 1.2f), (7.8f, 3, 140, 1.6f), (5.1f, 0.5f, 250, 0.9f),
        (7.2f, -0.8f, 60, 1.3f), (5.2f, -4.2f, 190, 1), (7.6f, -4.6f, 100, 1.4f),
        (1.2f, -8.4f, 70, 0.9f), (3.4f, -8, 200, 1.2f), (1.4f, 9, 310, 1.5f), (4.4f, 8.6f, 30, 1.3f),
    ];

    static readonly ParticleLook Glitter = ParticleLooks.Gleam with
    {
        Size = 0.34f, LifeSeconds = 1.4f, Speed = 0.4f, ScatterSpeed = 0.3f, Radius = 3.4f, Gravity = 0,
    };

    /// <summary>Dark ground all around the room, which has no outside.</summary>
    static readonly MeshData DarkGround = new Shape().Paint(0x3D3380, 0).At(0, -0.2f, 0).Tile(90, 70).Build(stands: false);

    /// <summary>Golden line around the carpet.</summary>
    static readonly MeshData Hem = new Paving().Paint(Palette.Gold, 0.7f, 0.1f)
        .LayAround((-3.4f, -4.5f, 3.4f, 4.5f), -3.56f, -4.66f, 3.56f, 4.66f, 0.01f).Build();

    /// <summary>Adds the room with all that happens there. Whoever offers it sends the player.</summary>
    public static GoldenCarpetController Add(SceneObject shop)
    {
        var (room, pieces, moneySlots) = Build(shop);
        var money = room.AddEmpty("Money", new(0, 0.5f, 0)).Add<GoldenCarpetMoneySpawner>(it =>
        {
            it.slots = moneySlots;
            it.money = LooseMoneyProps.MakeNoteTemplate(Currencies.CarpetMoney);
            it.fx = it.Object.Add<ParticleEmitter>(burst => burst.Look = ParticleLooks.Gleam with { Radius = 1, Speed = 2 });
        });
        return Scenes.Create("Golden carpet", shop, made => made.Add<GoldenCarpetController>(it =>
        {
            it.container = room;
            it.roomCamera = CameraBuilder.AddPlacedCamera(made);
            // Worked out anew at each call, so a change of the window's shape or of the field of
            // view moves the camera. Middle is relative to the room, hence the room's own position
            // is added.
            it.roomCamera.CorrectPosition = _ => room.Position + Middle + DirectionToCamera * GetCameraDistance(it.roomCamera);
            it.roomCamera.Priority = -1;
            it.point = room.AddEmpty("Start", new(0, 0, -5.2f));
            it.goldenCarpetParts = pieces.ConvertAll(AddPart);
            it.goldenCarpetMoneySpawner = money;
            // The player and the shared business parts are read while the room is being built, so
            // both must have been made before Add is called.
            it.player = CarpetPlayerBuilder.Player;
            it.cameraFader = BusinessBuilder.Shared.cameraFader;
            it.cameras = BusinessBuilder.Shared.cameraHandler;
            it.playerFollower = Scenes.CreateInactive("Picker", made, LooseMoneyProps.AddPicker).Add<PlayerFollower>();
        }));
    }

    /// <summary>Builds the room alone, in which nothing happens yet.</summary>
    public static GoldenRoomParts Build(SceneObject? shop = null)
    {
        // Both lists are filled inside the callback below, and pieces is even replaced there, so
        // the record may only be made once the callback has run.
        List<SceneObject> pieces = [], moneySlots = [];
        var room = Scenes.Create("Golden room", shop, host =>
        {
            host.LocalPosition = CarpetPlan.GoldenRoomPlace;
            // Lays 13 rows, the 11 of the room and 2 more in front of it. The camera looks in from
            // that side, which has no wall.
            FloorModels.LayTiles(host, -Right, -Back - FrontRowCount * FloorModels.TileSize, ColumnCount, RowCount + FrontRowCount,
                static (_, _) => FloorColour);
            host.Put(Hem, name: "Hem");
            host.Put(DarkGround, name: "Night");
            // The ground for walking is narrower than the tiles: it ends 3.8 from the middle,
            // short of the pillars at 4.15.
            host.AddFloor(default, WalkReach * 2, Back * 2 - 0.6f);
            WallModels.PutWall(host, new(-Right, Back), new(Right, Back), WallColour, WallModels.FullHeight);
            WallModels.PutWall(host, new(-Right, Back), new(-Right, -Back), WallColour);
            WallModels.PutWall(host, new(Right, -Back), new(Right, Back), WallColour);
            host.Put(GoldenCarpet.Crown, 0, 1.3f, Back - WallModels.Thickness / 2, 180, name: "Crown");
            foreach (int side in Sides.Both) AddTreasure(host, side);
            host.AddEmpty("Glitter", new(0, 0.6f, 0)).AddStream(Glitter, 9, flows: true);
            pieces = GoldenCarpet.Build(host.AddEmpty("Carpet", default));
            for (int i = 0; i < MoneySlotCount; i++)
            {
                // Spreads the spots evenly over an ellipse, 1.5 to the sides and 2.4 to front and
                // back, which stays inside the hem. Spot 0 has sine 0 and cosine 1 and so lies at
                // the back, at z 2.4.
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / MoneySlotCount);
                moneySlots.Add(host.AddEmpty("Slot", new Vector3(sin * 1.5f, 0.05f, cos * 2.4f)));
            }
        });
        return new(room, pieces, moneySlots);
    }

    static float GetCameraDistance(CameraShot camera)
    {
        // Half the width seen at distance one: the tangent gives half the height, and the window's
        // proportions turn it into width. At 30 degrees in a window half as wide as high this is
        // about 0.134, so showing 3.8 + 0.7 to each side takes a distance of about 33.6. A square
        // window would need only 16.8, and the minimum of 19.5 wins.
        float halfWidthPerDistance = MathF.Tan(camera.FieldOfViewDegrees / 2 * Angles.RadiansPerDegree) * Screen.Width / Screen.Height;
        return MathF.Max(MinCameraDistance, (WalkReach + TreasureGlimpseWidth) / halfWidthPerDistance);
    }

    static GoldenCarpetPart AddPart(SceneObject piece)
    {
        piece.Add<BoxCollider>(static box =>
        {
            // A collider's size is multiplied by the scale of its object, so dividing by the
            // resting scale makes the trigger one piece wide in the room.
            box.Size = new Vector3(GoldenCarpet.PieceSize, 1, GoldenCarpet.PieceSize) / HundredfoldModels.RestScale;
            box.IsTrigger = true;
        });
        return piece.Add<GoldenCarpetPart>();
    }

    static void AddTreasure(SceneObject host, int side)
    {
        for (int i = 0; i < 3; i++) host.Put(GoldenCarpet.Pillar, side * 4.15f, 0, Back - 1 - i * 4.4f, name: "Pillar");
        CarpetShopModels.PutWallCarpet(host, CarpetRoll.Golden, side * 2.6f, 1.4f, Back - 0.22f, 180);
        CarpetShopModels.PutWallCarpet(host, CarpetRoll.Golden, side * 7.4f, 1.4f, Back - 0.22f, 180);
        foreach (float z in new[] { 3.6f, -2.6f }) host.Put(TreasureModels.Beam, side * 3.4f, 0, z, name: "Beam");
        // Multiplying both x and yaw by the side mirrors a heap: one at 5.6 turned by 20 has its
        // twin at -5.6 turned by -20.
        foreach (var (x, z, yaw, size) in Heaps) host.Put(TreasureModels.Heap, side * x, 0, z, side * yaw, size, "Heap");
        host.Put(TreasureModels.Chest, side * 5.3f, 0, 2.6f, 180 + side * 24, 1.15f, "Chest");
        host.Put(TreasureModels.Chest, side * 5.4f, 0, -2, 180 + side * 30, name: "Chest");
    }
}
