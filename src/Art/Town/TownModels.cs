/*
 * Holds ready meshes as static fields, built once when the type is initialised and then shared by
 * whoever shows them. Each is a chain of calls in which a paint and a position apply to the solids
 * that follow, so a part without a Paint of its own takes the colour before it, and moving a line
 * can recolour its neighbours. MakeSail and AddBeach supply the parts that occur more than once.
 */
namespace Quenvar.Art.Town;

/// <summary>What stands about in the town and in the sea round it. Made for eyes far above: few triangles, strong forms.</summary>
public static class TownModels
{
    /// <summary>A basin with a bowl; the water comes from the effects above it.</summary>
    public static readonly MeshData Fountain = Shape.Model(fountain => fountain
        .Paint(Palette.White).At(0, 0.3f, 0).Lathe((1.5f, 0.1f), (1.55f, 0.3f), (1.85f, 0.3f), (1.95f, 0.1f), (1.9f, -0.3f)) // basin
        .Paint(0x6FD0F2, 0.6f).At(0, 0.45f, 0).Lathe((0, 0), (1.56f, 0)) // its water
        .Paint(Palette.White).At(0, 0.85f, 0).Lathe((0.16f, 0.6f), (0.2f, 0), (0.4f, -0.4f)) // stem
        .At(0, 1.5f, 0).Lathe((0.62f, 0.06f), (0.66f, 0.16f), (0.8f, 0.16f), (0.8f, 0.04f), (0.2f, -0.16f)) // bowl
        .Paint(0x6FD0F2, 0.6f).At(0, 1.58f, 0).Lathe((0, 0), (0.68f, 0))); // its water

    /// <summary>
    /// The roof boards lean against each other by 0.7 radians. Half a board spans 0.6 * cos 0.7 =
    /// 0.46 sideways, a little more than the 0.42 to its centre, so they overlap at the ridge and
    /// leave no slit.
    /// </summary>
    public static readonly MeshData Kennel = Shape.Model(kennel => kennel
        .Paint(0xFFD15C).At(0, 0.5f, 0).Box(1.3f, 1, 1.4f, 0.12f) // hut
        .Paint(Palette.Ink).At(0, 0.45f, 0.68f).Box(0.62f, 0.76f, 0.1f, 0.04f) // way in
        .Paint(Palette.Red).At(-0.42f, 1.22f, 0, 0, 0, 0.7f).Box(1.2f, 0.18f, 1.7f, 0.07f) // roof
        .At(0.42f, 1.22f, 0, 0, 0, -0.7f).Box(1.2f, 0.18f, 1.7f, 0.07f));

    public static readonly MeshData Cloud = Shape.Model(cloud => cloud
        .Paint(Palette.White, 0, 0.25f).At(0, 0, 0).Ball(1.7f, 0.62f, 5, 12)
        .At(1.7f, -0.15f, 0.2f).Ball(1.15f, 0.62f, 4, 9)
        .At(-1.75f, -0.2f, 0).Ball(1.2f, 0.6f, 4, 9)
        .At(0.5f, -0.1f, 1).Ball(1.1f, 0.62f, 4, 10), stands: false);

    /// <summary>A little island of its own with a palm.</summary>
    public static readonly MeshData Islet = Shape.Model(islet =>
    {
        AddBeach(islet, 3).Paint(0x9ADB8E, 0).At(-0.3f, 0.42f, 0.3f).Ball(1.7f, 0.2f, 5, 14); // grass
        // The trunk bends: the square moves its pieces aside by 0, 0.06, 0.24 and 0.54 while they
        // lean more and more. Each is 0.7 long but set only 0.66 higher than the last, which hides
        // the joints. The crown's centre at x = 0.36 fits the leaning top, so change them
        // together.
        for (int i = 0; i < 4; i++)
            islet.Paint(Palette.Wood)
                .At(i * i * 0.06f - 0.3f, 0.9f + i * 0.66f, 0.3f, 0, 0, -0.12f - i * 0.08f).Lathe((0.2f, 0.36f), (0.26f, -0.34f));
        for (int i = 0; i < 6; i++)
        {
            // Six leaves, 60 degrees apart. Sine goes to x and cosine to z, so that the same angle
            // used as the turn points the long side of the leaf outwards.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            islet.Paint(i % 2 == 0 ? Palette.Leaf : Palette.LeafLight)
                .At(0.36f + sin * 0.85f, 3.3f, 0.3f + cos * 0.85f, i * MathF.Tau / 6, 0.42f).Box(0.56f, 0.14f, 1.9f, 0.07f);
        }
        islet.Paint(Palette.Rose).At(1.5f, 1.9f, -1).Lathe((0, 0.5f), (1.2f, 0), (1.1f, -0.04f)) // parasol
            .Paint(Palette.White).At(1.5f, 1.2f, -1).Capsule(0.06f, 1.7f, 2, 6)
            .Paint(Palette.Blue).At(0.3f, 0.52f, -1.5f, 0.4f).Box(0.8f, 0.08f, 1.5f, 0.03f); // towel
    }, stands: false);

    /// <summary>A lighthouse, red and white on a rock.</summary>
    public static readonly MeshData Lighthouse = Shape.Model(tower =>
    {
        AddBeach(tower, 2.6f).Paint(0xB9BDD6).At(0, 0.5f, 0).Ball(1.7f, 0.4f, 5, 10); // rock
        // Rings 1.05 high, set 1.05 apart, so they meet without gaps. The last ends at y = 6.125,
        // inside the gallery, whose height has to follow if the number of rings changes.
        for (int i = 0; i < 5; i++)
        {
            // Shrinks by 0.1 a ring, just as much as a ring narrows towards its top: the first
            // goes from 1.12 to 1.02, where the second begins, so the wall has no steps.
            float foot = 1.12f - i * 0.1f;
            tower.Paint(i % 2 == 0 ? Palette.Red : Palette.White).At(0, 1.4f + i * 1.05f, 0).Lathe((foot - 0.1f, 0.525f), (foot, -0.525f));
        }
        tower.Paint(Palette.White).At(0, 6.15f, 0).Cylinder(0.95f, 0.22f, 0.06f) // gallery
            .Paint(0xFFE98A, glow: 0.7f).At(0, 6.7f, 0).Cylinder(0.5f, 0.9f, 0.06f) // light
            .Paint(Palette.Red).At(0, 7.4f, 0).Lathe((0, 0.5f), (0.76f, -0.2f), (0.7f, -0.26f)); // roof
    }, stands: false);

    /// <summary>A boat in the view's tint.</summary>
    public static readonly MeshData Boat = Shape.Model(boat => boat
        .Paint(Dye.Main).At(0, 0.2f, 0).Box(1.5f, 0.8f, 3.4f, 0.4f) // hull
        .Paint(Palette.White).At(0, 0.56f, 0).Box(1.3f, 0.16f, 3.1f, 0.08f) // deck
        .Paint(Palette.Wood).At(0, 2.3f, 0.3f).Capsule(0.08f, 3.6f, 2, 6) // mast
        .At(0, 0, 0).Put(MakeSail(0xFFF6E3, (0.15f, 1), (-1.7f, 1), (0.15f, 4)))
        .Put(MakeSail(Palette.Yellow, (0.45f, 1), (1.6f, 1), (0.45f, 3.2f))), stands: false);

    /// <summary>
    /// Looks towards +z, with the tail at -z.
    /// </summary>
    public static readonly MeshData Duck = Shape.Model(duck => duck
        .Paint(Palette.Yellow).At(0, 0.14f, 0).Ball(0.36f, 0.7f, 4, 8) // body
        .At(0, 0.5f, 0.22f).Ball(0.22f, 1, 4, 7) // head
        .At(0, 0.26f, -0.34f).Ball(0.14f, 0.8f, 3, 6) // tail
        .Paint(0xFF8A3C).At(0, 0.46f, 0.46f).Box(0.16f, 0.07f, 0.18f, 0.03f, 1), stands: false); // beak

    /// <summary>
    /// The outline gives places along the hull and heights. The quarter turn lays its first axis
    /// along z, so the sails of the boat end at 0.15 and begin at 0.45, on either side of the mast
    /// at 0.3.
    /// </summary>
    static MeshData MakeSail(uint colour, params (float, float)[] outline) =>
        new PlateShape().Paint(colour).At(0, 0, 0, -MathF.PI / 2).Plate(0.12f, 0.05f, 0, outline).Build();

    /// <summary>
    /// The white disc is 1.18 times as wide as the sand, so a pale rim shows round the shore.
    /// Returns the same shape for further calls; the sand's colour stays set until the next Paint.
    /// </summary>
    static Shape AddBeach(Shape shape, float radius) => shape
        .Paint(Palette.White, 0).At(0, 0.08f, 0).Lathe((0, 0), (radius * 1.18f, 0))
        .Paint(0xF9E3B4, 0).At(0, 0, 0).Lathe((0, 0.36f), (radius * 0.7f, 0.34f), (radius * 0.95f, 0.2f), (radius, 0));
}
