/*
 * Builds the furniture and decoration of the carpet shop from simple shapes. Meshes of fixed form
 * sit in static fields and are shared, while a runner gets a new mesh for the length asked for.
 * Drying, airing and wall carpets share one cloth mesh painted in dyes: the Put methods place and
 * turn it, then colour it through CarpetRoll.Dress. The shelf and basket of rolls instead take
 * fixed colours from CarpetRoll.Designs by index, so reordering or shortening that list affects
 * them. Flat layers lie a few thousandths of a unit apart, because faces in one plane would
 * flicker.
 */
namespace Quenvar.Art.Carpet;

/// <summary>What else stands in the carpet shop. All face +z.</summary>
public static class CarpetShopModels
{
    /// <summary>Stands a lying square on its corner.</summary>
    static readonly Matrix4x4 DiamondTurn = Matrix4x4.CreateRotationY(MathF.PI / 4) * Matrix4x4.CreateRotationX(MathF.PI / 2);

    /// <summary>
    /// An upright cloth, 1.5 square and centred on the origin, with its pattern on the +z side
    /// only. Keep it below DiamondTurn: static fields are initialised from top to bottom, so a
    /// cloth built earlier would see a zero matrix.
    /// </summary>
    static readonly MeshData HungCloth = ModelPlacing.MakeFineAndCoarse(detail =>
    {
        var cloth = new Shape(detail).Paint(Dye.Trim, 1, 0.05f).Box(1.5f, 1.5f, 0.08f, 0.03f, 1)
            .Paint(Dye.Extra, 1, 0.05f).At(0, 0, 0.045f, 0, MathF.PI / 2).Tile(1.22f, 1.22f, 0)
            .Paint(Dye.Main, 1, 0.05f).At(0, 0, 0.05f, 0, MathF.PI / 2).Tile(1.1f, 1.1f, 0);
        var (size, depth) = (0.7f, 0.055f);
        // Size and depth change after a diamond is laid, by the dye just used. The sizes come out
        // as 0.7, 0.58, 0.34 and 0.22, so an Extra diamond leaves a thin rim of 0.06 and the Trim
        // one a rim of 0.12. Each lies 0.005 in front of the last.
        foreach (var dye in new[] { Dye.Extra, Dye.Trim, Dye.Extra, Dye.Main })
        {
            // The left matrix acts first: the square is spun while it lies, then stood up to face
            // +z, then pushed forward. Swapping the two turns would leave it facing sideways at 45
            // degrees.
            cloth.Paint(dye, 1, 0.05f).At(DiamondTurn * Matrix4x4.CreateTranslation(0, 0, depth)).Tile(size, size, 0);
            (size, depth) = (dye == Dye.Extra ? size - 0.12f : size - 0.24f, depth + 0.005f);
        }
        cloth.Paint(Palette.Cream, 0.05f);
        // Tassels reach from y = -0.91 to -0.73 and so overlap the cloth's lower edge at -0.75,
        // which leaves no gap.
        for (int i = 0; i < 9; i++) cloth.At((i - 4) * 0.17f, -0.82f, 0.02f, 0, MathF.PI / 2).Tile(0.08f, 0.18f, 0);
        return cloth.Build(stands: false);
    });

    static readonly MeshData Rack = Shape.Model(rack =>
    {
        rack.Paint(Palette.Yellow).Roller(0, 1.5f, 0, 0.07f, 2, 0.03f).Paint(Palette.White);
        foreach (int x in Sides.Both)
            foreach (int z in Sides.Both) rack.Bar(new(x * 0.92f, 1.5f, 0), new(x * 0.92f, 0.06f, z * 0.4f), 0.045f);
    });

    /// <summary>A chair for people who wait, in the view's tint.</summary>
    public static readonly MeshData Chair = Shape.Model(chair => chair
        .Paint(Dye.Main).At(0, HoldingPoses.SeatHeight - 0.07f, 0.02f).Box(0.66f, 0.14f, 0.6f, 0.06f) // seat
        .At(0, 0.72f, -0.28f, 0, -0.14f).Box(0.64f, 0.6f, 0.13f, 0.06f) // back
        .Paint(Palette.White).At(0, 0.16f, 0).Lathe((0.07f, 0.14f), (0.07f, -0.08f), (0.26f, -0.12f), (0.27f, -0.16f))); // foot

    /// <summary>A small rain cloud, for the head of somebody who misses his carpet. It looks like one from all sides.</summary>
    public static readonly MeshData Gloom = Shape.Model(cloud =>
    {
        cloud.Paint(0x9AA6CC, 0, 0.1f).At(0, 0.06f, 0).Ball(0.17f, 0.8f, 6, 10);
        foreach (var (x, z, radius) in new[] { (0.24f, 0.03f, 0.14f), (-0.23f, -0.04f, 0.15f), (0.09f, 0.13f, 0.13f), (-0.1f, -0.13f, 0.13f) })
            cloud.At(x, 0, z).Ball(radius, 0.7f, 5, 8);
        cloud.Paint(Palette.Water);
        // Three drops, a third of a turn apart and about 0.16 from the axis. They hang below y =
        // 0, as the origin lies inside the cloud.
        foreach (var (x, z) in new[] { (0.14f, 0.08f), (-0.14f, 0.08f), (0, -0.16f) }) cloud.At(x, -0.27f, z).Ball(0.04f, 1.6f, 4, 6);
    }, stands: false);

    /// <summary>A shelf with bottles of everything that cleans, 1.9 wide, its back at z = 0.</summary>
    public static readonly MeshData BottleShelf = Shape.Model(shelf =>
    {
        uint[] colours = [Palette.Rose, Palette.Water, Palette.Yellow, Palette.Green, Palette.Violet];
        shelf.Paint(Palette.WoodDark);
        foreach (int side in Sides.Both) shelf.At(side * 0.92f, 0.62f, 0.26f).Box(0.1f, 1.24f, 0.5f, 0.04f, 1);
        for (int board = 0; board < 2; board++)
        {
            float y = 0.3f + board * 0.62f;
            shelf.Paint(Palette.Wood).At(0, y, 0.26f).Box(1.8f, 0.09f, 0.52f, 0.03f, 1);
            // Shifting the colours by two for the upper board keeps equal bottles from standing
            // above each other: the fourth place is green below and (3 + 2) % 5 = 0, rose, above.
            for (int i = 0; i < 5; i++)
                shelf.Paint(colours[(i + board * 2) % colours.Length], 0.5f).At(i * 0.34f - 0.68f, y + 0.2f, 0.28f).Capsule(0.11f, 0.12f, 4, 8)
                    .Paint(Palette.White).At(i * 0.34f - 0.68f, y + 0.39f, 0.28f).Box(0.1f, 0.1f, 0.1f, 0.03f, 1);
        }
    });

    /// <summary>A shelf with carpets for sale, 1.9 wide, its back at z = 0.</summary>
    public static readonly MeshData RollShelf = Shape.Model(shelf =>
    {
        const float radius = 0.17f;
        shelf.Paint(Palette.WoodDark);
        foreach (int side in Sides.Both) shelf.At(side * 0.92f, 0.5f, 0.26f).Box(0.1f, 1, 0.5f, 0.04f, 1);
        shelf.Paint(Palette.Wood).At(0, 0.14f, 0.26f).Box(1.8f, 0.09f, 0.52f, 0.03f, 1)
            .At(0, 0.68f, 0.26f).Box(1.8f, 0.09f, 0.52f, 0.03f, 1);
        // Heights follow from the radius: the boards' tops are at 0.185 and 0.725, so rolls at
        // 0.36 and 0.9 just rest on them. The last roll lies in the hollow between the two upper
        // ones, about 0.345 from either middle, where touching would be 0.34.
        foreach (var (y, z, design) in new[] { (0.36f, 0.26f, 2), (0.9f, 0.1f, 1), (0.9f, 0.44f, 3), (1.2f, 0.27f, 0) })
        {
            var colours = CarpetRoll.Designs[design];
            // At 1.96 long, the rolls end at x = 0.98, just outside the side walls at 0.97, so
            // that their ringed ends show. The smaller ring sits further out than the larger one
            // and stays visible on it.
            shelf.Paint(colours.Ground, 0.08f).Roller(0, y, z, radius, 1.96f, 0.02f);
            foreach (int side in Sides.Both)
                foreach (var (ring, colour) in new[] { (0.13f, colours.Line), (0.08f, colours.Band) })
                    shelf.Paint(colour, 0.08f)
                        .At(side * (1 - ring * 0.1f), y, z, 0, 0, -side * MathF.PI / 2).Lathe((0, 0), (ring, 0));
        }
    });

    /// <summary>A basket in which rolled carpets stand, a unit high.</summary>
    public static readonly MeshData RollBasket = Shape.Model(basket =>
    {
        basket.Paint(Palette.Wood).At(0, 0.24f, 0).Lathe((0.34f, 0.2f), (0.4f, 0.24f), (0.46f, 0.2f), (0.36f, -0.24f)) // basket
            .Paint(Palette.WoodDark).At(0, 0.22f, 0).Lathe((0.435f, 0.05f), (0.42f, -0.05f)); // a band round it
        for (int i = 0; i < 4; i++)
        {
            // The rolls stand a quarter turn apart and lean outwards by 0.12 radians. That carries
            // their tops from 0.18 to about 0.24 from the axis, which is where the discs on their
            // ends are put. A new lean or height needs new places for the discs.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 + 0.5f);
            var colours = CarpetRoll.Designs[i];
            float height = 0.84f + i % 3 * 0.08f;
            basket.Paint(colours.Ground, 0.08f).At(sin * 0.18f, height / 2, cos * 0.18f, 0, cos * 0.12f, -sin * 0.12f)
                .Cylinder(0.14f, height, 0.02f)
                .Paint(colours.Line, 0.08f).At(sin * 0.24f, height + 0.005f, cos * 0.24f, 0, cos * 0.12f, -sin * 0.12f).Lathe((0, 0), (0.09f, 0))
                .Paint(colours.Band, 0.08f).At(sin * 0.24f, height + 0.012f, cos * 0.24f, 0, cos * 0.12f, -sin * 0.12f).Lathe((0, 0), (0.05f, 0));
        }
    });

    /// <summary>The corner where things get better: a mat with a board of three arrows behind it.</summary>
    public static readonly MeshData UpgradeBoard = Shape.Model(corner =>
    {
        corner.Paint(Palette.White).At(-0.35f, 0.03f, 0.5f).Tile(1.5f, 1.5f, 0.03f) // mat
            .Paint(Palette.Yellow).At(-0.35f, 0.033f, 0.5f).Tile(1.4f, 1.4f, 0)
            .Paint(Palette.Navy).At(0, 0.12f, -0.5f).Box(2, 0.24f, 0.5f, 0.08f) // foot of the board
            .At(0, 0.82f, -0.52f, 0, -0.45f).Box(2.2f, 1.16f, 0.16f, 0.08f); // board
        uint[] cards = [0x45BDF2, 0xFF77B0, 0x52CB75];
        // Cards and arrows share the board's backward lean of 0.45. An arrow is modelled lying
        // down, so a quarter turn less that lean stands it up parallel to its card, pointing
        // upwards.
        for (int i = 0; i < cards.Length; i++)
            corner.Paint(cards[i]).At((i - 1) * 0.68f, 0.85f, -0.45f, 0, -0.45f).Box(0.6f, 0.94f, 0.12f, 0.05f)
                .At((i - 1) * 0.68f, 0.9f, -0.37f, 0, MathF.PI / 2 - 0.45f).Put(MakeArrow());
    });

    /// <summary>A carpet that hangs over a rail to dry, 2 wide.</summary>
    public static SceneObject PutDryingCarpet(SceneObject parent, CarpetDesign design, float x, float z, float yawDegrees)
    {
        var rack = parent.Put(Rack, x, 0, z, yawDegrees, name: "Rack");
        var cloth = rack.Put(HungCloth, 0, 0.78f, 0.2f, name: "Cloth");
        // Leans the top edge back to the rail at y = 1.5 and brings the lower edge forward, along
        // the front legs. The yaw is already in the rack.
        cloth.LocalEulerAngles = new(-14, 0, 0);
        CarpetRoll.Dress(cloth, design);
        return rack;
    }

    /// <summary>A carpet that lies on the lawn to air, 2.4 long.</summary>
    public static SceneObject PutAiringCarpet(SceneObject parent, CarpetDesign design, float x, float y, float z, float yawDegrees)
    {
        var cloth = parent.Put(HungCloth, x, y, z, yawDegrees, 1.6f, "Airing carpet");
        // This replaces the whole rotation, so the yaw has to be given again. The pitch of -90
        // turns the patterned side up.
        cloth.LocalEulerAngles = new(-90, yawDegrees, 0);
        CarpetRoll.Dress(cloth, design);
        return cloth;
    }

    /// <summary>A long carpet that leads along z from the object on, for people to walk on.</summary>
    public static MeshData MakeRunner(float length)
    {
        const float halfWidth = 0.95f, rimWidth = 0.12f, tuftLength = 0.1f, patternGap = 1.3f;
        const uint ground = 0x6A58B8;
        var runner = new Paving().Paint(Palette.Cream).Lay(-halfWidth, 0, halfWidth, length, 0.004f)
            .Paint(ground).Lay(-halfWidth + rimWidth, rimWidth, halfWidth - rimWidth, length - rimWidth, 0.006f)
            .Paint(Palette.Cream);
        // The fringe lies outside the length given, so the runner covers z from -0.1 to length +
        // 0.1.
        foreach (float end in (ReadOnlySpan<float>)[-tuftLength, length])
            for (int i = 0; i < 10; i++) runner.Lay((i - 4.9f) * 0.19f, end, (i - 4.3f) * 0.19f, end + tuftLength, 0.004f);
        // Rounds down, so a runner shorter than 1.9 gets no diamonds. A length of 6 gives 5.4 /
        // 1.3, hence 4, with middles at 1.05, 2.35, 3.65 and 4.95.
        int count = (int)((length - 0.6f) / patternGap);
        for (int i = 0; i < count; i++)
        {
            // Dividing by 2f matters: whole-number division would push an odd row half a gap off
            // the middle.
            var middle = new Vector3(0, 0.008f, (i + 0.5f - count / 2f) * patternGap + length / 2);
            foreach (var (size, colour) in new[] { (0.56f, Palette.Yellow), (0.38f, ground), (0.2f, Palette.Cream) })
            {
                middle.Y += 0.002f;
                runner.Paint(colour).Lay(middle - Vector3.UnitX * size, middle - Vector3.UnitZ * size, middle + Vector3.UnitX * size,
                    middle + Vector3.UnitZ * size);
            }
        }
        return runner.Build();
    }

    /// <summary>A carpet on a wall, 1.5 wide; its middle lies at the place given.</summary>
    public static SceneObject PutWallCarpet(SceneObject parent, CarpetDesign design, float x, float y, float z, float yawDegrees)
    {
        var cloth = parent.Put(HungCloth, x, y, z, yawDegrees, name: "Wall carpet");
        CarpetRoll.Dress(cloth, design);
        return cloth;
    }

    /// <summary>An arrow that lies on y = 0 and points to -z.</summary>
    static MeshData MakeArrow()
    {
        var arrow = new Shape().Paint(Palette.White, glow: 0.15f).At(0, 0, 0.06f).Tile(0.15f, 0.5f, 0.01f);
        // The two barbs are turned so that their front ends meet near x = 0, z = -0.28, ahead of
        // the shaft's end at -0.19. They lie 0.01 higher than the shaft that they cross.
        foreach (int side in Sides.Both) arrow.At(side * 0.11f, 0.01f, -0.13f, side * 0.75f).Tile(0.15f, 0.42f, 0.01f);
        return arrow.Build(stands: false);
    }
}
