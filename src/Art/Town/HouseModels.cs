/*
 * Builds the town's houses as meshes, each made once when the class is first used and then shared.
 * A house starts from the common front in FacadeModels, gets awnings and a roof, and then the
 * large things on top that show its trade. Paint, At and a shape call are chained on one Shape: a
 * colour holds until the next Paint, so shapes that follow without one share it. Roll and Foam add
 * pieces that are needed several times.
 */
using Quenvar.Art.CarWash;

namespace Quenvar.Art.Town;

/// <summary>The houses of the town. What each one cleans sits on its roof, large enough to be known from the other end of the island.</summary>
public static class HouseModels
{
    /// <summary>
    /// The walls end at RoofHeight, so heights above it are offsets from their top. The quarter
    /// turn tips round pieces that would lie flat until they face the front, +z.
    /// </summary>
    const float RoofHeight = FacadeModels.Height, QuarterTurnRadians = MathF.PI / 2;

    /// <summary>A washing machine with a round window, foam all round.</summary>
    public static readonly MeshData Laundry = Shape.Model(house =>
    {
        // Seven stripes in two colours begin and end with the same one. The eaves reach up to 4.05
        // and the roof tile lies at 4.06, just clear of them, so that the two don't flicker.
        house.House(0xF2F6FF, 0x8FD0F5, Palette.Blue).Awning(0, 8.4f, 7, 0x3BA6F2, Palette.White)
            .Paint(0x3BA6F2).At(0, RoofHeight + 0.15f, 0).Box(FacadeModels.Width, 0.6f, FacadeModels.Depth, 0.28f) // eaves
            .Paint(0x62BEF7).At(0, RoofHeight + 0.46f, 0).Tile(8, 5) // roof
            .Paint(Palette.White).At(0, 6, -0.2f).Box(3.9f, 3.7f, 2.9f, 0.45f) // washing machine
            .Paint(Palette.Blue).At(0, 7.28f, 1.2f).Box(3.4f, 0.7f, 0.2f, 0.09f) // its panel
            .Paint(Palette.Yellow).At(-1.15f, 7.28f, 1.34f, 0, QuarterTurnRadians).Cylinder(0.23f, 0.16f, 0.05f) // knob
            .Paint(0xBFF3FF, glow: 0.5f).At(0.5f, 7.28f, 1.32f).Box(1.5f, 0.36f, 0.08f, 0.04f) // display
            .Paint(Palette.Metal, 0.5f).At(0, 5.6f, 1.25f, 0, QuarterTurnRadians) // porthole
                .Lathe((0.98f, 0.12f), (1.2f, 0.24f), (1.4f, 0.12f), (1.44f, -0.06f))
            .Paint(Palette.Water, 0.6f).At(0, 5.6f, 0.95f).Ball(1.06f, 1, 6, 14); // water behind it
        // The laundry sits 0.83 in front of the water's centre, so it pokes out of the ball of
        // water instead of vanishing inside.
        foreach (var (x, y, size, colour) in new[]
                 {
                     (-0.4f, 5.3f, 0.42f, Palette.Rose), (0.42f, 5.35f, 0.4f, Palette.Yellow), (0.05f, 5.85f, 0.38f, Palette.White),
                 })
            house.Paint(colour).At(x, y, 1.78f).Ball(size, 0.8f, 5, 10);
        house.Foam(RoofHeight + 0.5f, (-3.6f, 1.6f, 0.62f), (-2.8f, 2.1f, 0.42f), (-3.3f, -1, 0.5f),
            (3.5f, 1.5f, 0.7f), (2.7f, 2, 0.45f), (3.3f, 0.2f, 0.45f), (2.9f, -1.6f, 0.56f));
    });

    /// <summary>Rolled carpets on a steep roof; one hangs down over the door.</summary>
    public static readonly MeshData Carpets = Shape.Model(house =>
    {
        // The awnings leave x from -1.6 to 1.6 free for the hanging carpet. The roof's outline
        // starts at 3.5 and is 1.75 high, so its flat top lies at 5.25.
        house.House(0xFFE9C9, 0xF2B98A, 0xB8483A).Awning(-2.95f, 2.7f, 3, Palette.Yellow, Palette.Teal)
            .Awning(2.95f, 2.7f, 3, Palette.Yellow, Palette.Teal)
            .At(0, 0, 0).Put(new PlateShape().Paint(0xF0654E).At(0, RoofHeight - 0.1f, 0)
                .Plate(FacadeModels.Depth + 0.1f, 0.14f, 0.4f, (-4.7f, 0), (4.7f, 0), (3.3f, 1.75f), (-3.3f, 1.75f)).Build());
        // With radius 1.1 the lower rolls rest on the roof, 6.35 - 1.1 = 5.25. The upper one is
        // about 2.22 from each of their centres, just over two radii, so it seems to lie on both.
        house.Roll(Palette.Teal, -1.15f, 6.35f).Roll(Palette.Rose, 1.15f, 6.35f).Roll(Palette.Yellow, 0, 8.25f);
        // Its front is at z = 3.23; the pattern has to stay ahead of that.
        house.Paint(0x7C5BD6).At(0, 4.15f, 3.16f).Box(2.3f, 2.5f, 0.14f, 0.06f); // the carpet over the door
        // The smaller pane lies further forward, 3.264 against 3.252, or the larger would hide it.
        // Pane wants the lower edge, hence half the height off the centre.
        foreach (var (width, height, colour) in new[] { (1.96f, 2.16f, 0xFFE08Au), (1.64f, 1.84f, 0x5A3FB8u) })
            house.Pane(0, 4.15f - height / 2, 3.25f + (2 - width) * 0.04f, width, height, colour);
        foreach (var (size, colour) in new[] { (0.62f, 0xFF8FB0u), (0.34f, 0xFFF1DCu) })
            house.Paint(colour).At(0, 4.15f, 3.3f - size * 0.05f, 0, QuarterTurnRadians).Cylinder(size, 0.06f, 0.02f);
        // The fringe ends at 2.94, slightly above the carpet's lower edge at 2.9, so no gap shows.
        for (int i = 0; i < 7; i++) house.Pane(i * 0.32f - 0.96f, 2.66f, 3.18f, 0.16f, 0.28f, Palette.Cream);
    });

    /// <summary>A car full of foam under the brushes of a washing portal.</summary>
    public static readonly MeshData CarWash = Shape.Model(house =>
    {
        house.House(0xD6F5F0, 0x5CCFC4, Palette.Gold).Awning(0, 8.4f, 7, 0x19B5A5, 0xBFF3EA)
            .Paint(0x19B5A5).At(0, RoofHeight + 0.15f, 0).Box(FacadeModels.Width, 0.6f, FacadeModels.Depth, 0.28f) // eaves
            .Paint(0x7F88AE).At(0, RoofHeight + 0.46f, 0).Tile(8, 5) // roof
            .At(0, RoofHeight + 0.4f, 0.5f, 0.5f, scale: 1.2f).Put(CarModels.Small.MakeMiniature(0xFF5F9E));
        foreach (int side in Sides.Both)
        {
            // Each ring is 0.58 high, the same as the step, so five of them stack into a brush
            // without gaps. Change both together.
            for (int i = 0; i < 5; i++)
                house.Paint(i % 2 == 0 ? 0xF2574Bu : 0xFFF1F0u).At(side * 3.4f, RoofHeight + 0.86f + i * 0.58f, -0.9f)
                    .Lathe((0.45f, 0.29f), (0.72f, 0), (0.45f, -0.29f));
            house.Paint(Palette.Yellow).At(side * 3.4f, RoofHeight + 3.6f, -0.9f).Box(0.9f, 0.5f, 0.9f, 0.2f, 1);
        }
        house.Paint(Palette.Yellow).At(0, RoofHeight + 3.72f, -0.9f).Box(7.4f, 0.6f, 0.9f, 0.25f) // beam of the portal
            .Paint(Palette.White).At(0, RoofHeight + 3.9f, -0.5f, 0, QuarterTurnRadians).Lathe((0, 0.15f), (0.8f, 0.15f), (0.86f, 0)) // sign
            .Paint(Palette.Water).At(0, RoofHeight + 3.75f, -0.3f).Ball(0.42f, 0.9f, 5, 10) // a drop on it
            .At(0, RoofHeight + 4.15f, -0.3f).Lathe((0, 0.42f), (0.16f, 0.16f), (0.36f, -0.2f));
        house.Foam(RoofHeight + 0.4f, (-1.9f, 1.9f, 0.6f), (-2.7f, 1.3f, 0.42f), (2.1f, 1.9f, 0.55f), (2.75f, 1.2f, 0.4f), (-1.4f, -1.5f, 0.5f))
            .Foam(RoofHeight + 2.3f, (-0.3f, 0.5f, 0.5f), (0.4f, 0, 0.4f), (0.15f, 0.9f, 0.34f));
    });

    /// <summary>A puppy that looks over the edge of the roof, a bone above the door.</summary>
    public static readonly MeshData Pets = Shape.Model(house =>
    {
        house.House(0xFFDDE8, 0xF7A8C4, 0x9B6BE0).Awning(-2.95f, 2.5f, 3, 0x9B6BE0, Palette.White).Awning(2.95f, 2.5f, 3, 0x9B6BE0, Palette.White)
            .Paint(0x9B6BE0).At(0, RoofHeight + 0.2f, 0).Box(FacadeModels.Width, 0.8f, FacadeModels.Depth, 0.4f) // eaves
            .Paint(0xB48CF0).At(0, RoofHeight + 0.75f, -0.3f).Box(7.4f, 0.9f, 4.4f, 0.44f); // roof
        // As these are constants, Palette.Cream must be one too.
        const uint coat = 0xF2B878, light = Palette.Cream, dark = 0x3B3550;
        house.Paint(coat).At(0, 6.15f, 0.2f).Ball(2, 0.9f) // head
            .Paint(light).At(0, 5.6f, 1.6f).Ball(0.95f, 0.74f) // muzzle
            .At(0, 7, 1.15f, 0, -0.5f).Ball(0.5f, 1.5f) // blaze
            .Paint(dark, 0.6f).At(0, 5.98f, 2.42f).Ball(0.32f, 0.74f) // nose
            .Paint(Palette.Rose).At(0, 5.02f, 2.16f).Ball(0.3f, 1.1f); // tongue
        // Places and the tilt of the ears are mirrored by side, but the gleam's 0.08 is not: light
        // falls on both eyes from the same direction.
        foreach (int side in Sides.Both)
            house.Paint(dark, 0.6f).At(side * 0.85f, 6.55f, 1.88f).Ball(0.26f, 1.25f) // eyes
                .Paint(Palette.White).At(side * 0.85f + 0.08f, 6.68f, 2.1f).Ball(0.09f)
                .Paint(0xA8683C).At(side * 2.02f, 6.35f, 0.1f, 0, 0, side * 0.3f).Ball(0.72f, 1.75f) // ears
                .Paint(coat).At(side * 1.75f, 4.75f, 2.6f).Ball(0.62f, 0.8f) // paws
                .Paint(light).At(side * 1.75f, 4.62f, 2.95f).Ball(0.4f, 0.7f)
                .Paint(Palette.White).At(side * 0.85f, 3.46f, 3.1f).Ball(0.32f) // ends of the bone
                .At(side * 0.85f, 3, 3.1f).Ball(0.32f);
        // The bar runs between the centres of the end balls, at the middle of their heights 3 and
        // 3.46.
        house.Paint(Palette.White).At(0, 3.23f, 3.1f).Box(1.7f, 0.4f, 0.34f, 0.16f);
    });

    static Shape Roll(this Shape house, uint colour, float x, float y)
    {
        house.Paint(colour).At(x, y, 0.1f, 0, QuarterTurnRadians).Cylinder(1.1f, 4.4f, 0.12f);
        // Flat discs, from large to small, each a little further forward, so that only a ring of
        // the one behind stays visible.
        foreach (var (radius, ring) in new[] { (0.86f, Palette.White), (0.64f, colour), (0.42f, Palette.White), (0.2f, colour) })
            house.Paint(ring).At(x, y, 2.3f + (0.9f - radius) * 0.06f, 0, QuarterTurnRadians).Lathe((0, 0.02f), (radius, 0.02f));
        return house;
    }

    static Shape Foam(this Shape house, float y, params ReadOnlySpan<(float X, float Z, float Size)> balls)
    {
        // Lifting a ball by only 0.6 of its radius sinks its lowest part below y, so foam seems to
        // lie on the surface.
        foreach (var (x, z, size) in balls) house.Paint(0xE3F7FF, 0.5f).At(x, y + size * 0.6f, z).Ball(size, 1, 4, 10);
        return house;
    }
}
