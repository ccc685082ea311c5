/*
 * Makes street plants and a street lamp from low-detail meshes that are built once and shared by
 * all copies. The plant methods pick a mesh and a palette and hand them to Grow, which adds the
 * child and tints that copy alone. Only parts painted with Dye.Main take the tint; trunks, leaves
 * under flowers and their yellow middles keep fixed colours. The lamp has no dyed part, so callers
 * put its mesh as it is.
 */
namespace Quenvar.Art;

/// <summary>
/// What grows and shines round streets, for eyes far above: few triangles, strong forms.
/// A plant's number chooses its colour, so that few models make a colourful wood.
/// </summary>
public static class FarStreetModels
{
    /// <summary>
    /// A plant's number indexes these lists, so a change in their order or length recolours plants
    /// already placed.
    /// </summary>
    static readonly uint[] Leaves = [0x4CC07C, Palette.LeafLight, 0x3FB08A, 0x8AD67A], Blossoms = [0xFF8FB5, Palette.White, 0xFFD15C, 0xC9A6F2];

    static readonly MeshData
        RoundTree = Shape.Model(tree => AddTrunk(tree)
            .Paint(Dye.Main, shine: 0.1f).At(0, 2.5f, 0).Ball(1.35f, 0.95f, 8, 14)
            .Paint(Dye.Main, 0.86f, 0.1f).At(0.75f, 1.95f, 0.5f).Ball(0.75f, 1, 4, 9)
            .At(-0.8f, 2.1f, -0.1f).Ball(0.7f, 1, 4, 9)),
        TallTree = Shape.Model(tree => AddTrunk(tree)
            .Paint(Dye.Main, 0.88f, 0.1f).At(0, 1.9f, 0).Ball(1.05f, 0.8f, 5, 11)
            .Paint(Dye.Main, shine: 0.1f).At(0, 3, 0).Ball(0.82f, 1.25f, 6, 11));

    static readonly MeshData BushModel = Shape.Model(bush => bush
        .Paint(Dye.Main, shine: 0.1f).At(0, 0.4f, 0).Ball(0.7f, 0.85f, 4, 9)
        .Paint(Dye.Main, 0.88f, 0.1f).At(0.6f, 0.3f, 0.1f).Ball(0.48f, 0.9f, 4, 7));

    static readonly MeshData FlowersModel = Shape.Model(flowers =>
    {
        foreach (var (x, z) in new[] { (0f, 0.3f), (0.42f, -0.1f), (-0.36f, -0.2f) })
            flowers.Paint(Palette.Leaf).At(x, 0.02f, z).Lathe((0, 0.12f), (0.24f, 0))
                .Paint(Dye.Main, shine: 0).At(x, 0.2f, z).Lathe((0.1f, 0.06f), (0.22f, 0.02f), (0, -0.1f))
                .Paint(Palette.Yellow).At(x, 0.27f, z).Lathe((0, 0.04f), (0.1f, 0));
    }, stands: false);

    public static readonly MeshData Lamp = Shape.Model(lamp => lamp
        .Paint(0x5B6396).At(0, 0.12f, 0).Lathe((0.08f, 0.4f), (0.12f, 0.2f), (0.28f, 0), (0.28f, -0.12f))
        .At(0, 1.6f, 0).Capsule(0.08f, 2.9f, 2, 6)
        .Paint(0xFFF0B0, glow: 0.6f).At(0, 3.3f, 0).Ball(0.36f, 1, 4, 9)
        .Paint(0x5B6396).At(0, 3.62f, 0).Lathe((0, 0.16f), (0.3f, 0), (0.3f, -0.06f)));

    public static SceneObject PutTree(SceneObject parent, int number, Vector3 place, float size = 1, bool isTall = false) =>
        Grow(parent, isTall ? TallTree : RoundTree, Leaves, number, place, size);

    public static SceneObject PutBush(SceneObject parent, int number, Vector3 place) => Grow(parent, BushModel, Leaves, number, place);

    public static SceneObject PutFlowers(SceneObject parent, int number, Vector3 place, float size = 1) =>
        Grow(parent, FlowersModel, Blossoms, number, place, size);

    /// <summary>
    /// The number also sets the yaw, so plants of one colour still look different: with four
    /// colours, 2 gives index 2 at 140 degrees, 6 gives index 2 at 420, which is 60. It must not be
    /// negative, since the remainder could then be a negative index.
    /// </summary>
    static SceneObject Grow(SceneObject parent, MeshData plant, uint[] colours, int number, Vector3 place, float size = 1) =>
        parent.PutAt(plant, place, number * 70, size, "Plant").Tint(colours[number % colours.Length]);

    /// <summary>
    /// Runs from the ground at 0.7 - 0.7 = 0 up to 1.4, where the crown must cover its end.
    /// </summary>
    static Shape AddTrunk(Shape tree) => tree.Paint(Palette.WoodDark).At(0, 0.7f, 0).Lathe((0.2f, 0.7f), (0.24f, 0), (0.34f, -0.7f));
}
