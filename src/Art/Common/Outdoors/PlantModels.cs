/*
 * Builds plants out of painted primitives, as meshes that are made once and shared. Bush and
 * Planter are bare meshes for callers to place, whereas pots and trees pair a foot mesh with a top
 * mesh in PutTopped, which makes the scene objects. PutHedge builds a new mesh on every call,
 * since its length varies.
 */
namespace Quenvar.Art;

/// <summary>Plants indoors and out. Those with a scene object of their own sway.</summary>
public static class PlantModels
{
    /// <summary>
    /// The profile's lowest point, -0.3, is lifted by 0.3 to stand on the floor. The inner surface
    /// ends up at 0.52, just above the 0.5 at which the leaves are hung, so their origin is hidden.
    /// </summary>
    static readonly MeshData PotModel = Shape.Model(pot => pot.Paint(Palette.Pot).At(0, 0.3f, 0)
        .Lathe((0, 0.22f), (0.32f, 0.22f), (0.35f, 0.3f), (0.42f, 0.3f), (0.42f, 0.16f), (0.38f, 0.14f), (0.28f, -0.3f)));

    static readonly MeshData LeavesModel = Shape.Model(leaves =>
    {
        // Each leaf turns 2.4 radians on from the last, so none stands right above its neighbour.
        // From first to last the distance from the middle shrinks from 0.34 to 0.14 and the
        // outward lean from 0.85 to 0.25 radians, which spreads the low leaves and keeps the top
        // ones steep.
        for (int i = 0; i < 11; i++)
            leaves.Paint(i % 3 == 0 ? 0x7AD39Bu : i % 2 == 0 ? Palette.Leaf : Palette.LeafDark)
                .At(MathF.Sin(i * 2.4f) * (0.34f - i * 0.02f), 0.28f + i * 0.07f,
                    MathF.Cos(i * 2.4f) * (0.34f - i * 0.02f), i * 2.4f, 0.85f - i * 0.06f)
                .Ball(0.17f, 2.1f, 5, 8, 0.7f);
    });

    static readonly MeshData TrunkModel = Shape.Model(trunk => trunk.Paint(Palette.WoodDark).At(0, 0.7f, 0).Capsule(0.16f, 1.3f, 4, 8));

    static readonly MeshData CrownModel = Shape.Model(crown => crown
        .Paint(Palette.Leaf).At(0, 0.9f, 0).Ball(0.95f, 0.9f, 9, 14)
        .Paint(Palette.LeafLight).At(0.4f, 1.4f, -0.2f).Ball(0.6f, 1, 7, 12)
        .Paint(Palette.LeafDark).At(-0.55f, 0.8f, -0.3f).Ball(0.55f, 1, 7, 12));

    public static readonly MeshData Bush = Shape.Model(bush => bush
        .Paint(Palette.Leaf).At(0, 0.3f, 0).Ball(0.5f, 0.85f, 7, 12)
        .Paint(Palette.LeafLight).At(0.45f, 0.22f, 0.1f).Ball(0.34f, 0.9f, 6, 10)
        .Paint(Palette.Blossoms[0]).At(-0.1f, 0.66f, 0.28f).Ball(0.09f, 1, 4, 6)
        .Paint(Palette.White).At(0.24f, 0.62f, 0.2f).Ball(0.09f, 1, 4, 6)
        .At(0.5f, 0.46f, 0.32f).Ball(0.08f, 1, 4, 6));

    /// <summary>A white box of flowers, 2.3 wide.</summary>
    public static readonly MeshData Planter = Shape.Model(planter =>
    {
        planter.Paint(Palette.White).At(0, 0.26f, 0).Box(2.3f, 0.52f, 0.6f, 0.1f)
            .Paint(Palette.Earth).At(0, 0.5f, 0).Box(2.1f, 0.08f, 0.42f, 0.03f);
        // The steps run from -0.95 to 0.94, inside the 2.1 of earth. Blossoms[i % 3] needs at
        // least three colours in the palette.
        for (int i = 0; i < 8; i++)
            planter.Paint(i % 2 == 0 ? Palette.Leaf : Palette.LeafDark).At(i * 0.27f - 0.95f, 0.62f, i % 2 * 0.12f - 0.06f)
                .Ball(0.2f, 0.95f, 5, 8, 0.6f)
                .Paint(Palette.Blossoms[i % 3]).At(i * 0.27f - 0.95f, 0.82f, i % 2 * 0.14f - 0.02f).Ball(0.085f, 0.8f, 3, 6, 0.67f);
    });

    public static SceneObject PutPottedPlant(SceneObject parent, float x, float z, float size = 1) =>
        PutTopped(parent, "Plant", PotModel, LeavesModel, 0.5f, 3, x, z, size);

    public static SceneObject PutTree(SceneObject parent, float x, float z, float size = 1) =>
        PutTopped(parent, "Tree", TrunkModel, CrownModel, 1.1f, 1.5f, x, z, size);

    /// <summary>A row of round bushes along x.</summary>
    public static SceneObject PutHedge(SceneObject parent, float x, float z, int bushes) => parent.Put(Shape.Model(hedge =>
    {
        // Centred on the origin: three bushes stand at -1.7, 0 and 1.7. Dividing by 2f keeps even
        // counts centred too. Radius 1.1 exceeds half the spacing, so neighbours merge.
        for (int i = 0; i < bushes; i++)
            hedge.Paint(i % 2 == 0 ? Palette.Leaf : 0x55C283u).At((i - (bushes - 1) / 2f) * 1.7f, 0.7f, 0).Ball(1.1f, 0.95f, 7, 12, 0.75f);
    }), x, 0, z, name: "Hedge");

    /// <summary>A thing that stands still with another on it that sways. Places far apart are turned differently.</summary>
    static SceneObject PutTopped(SceneObject parent, string name, MeshData foot, MeshData top, float height, float tiltDegrees,
        float x, float z, float size) =>
        Scenes.Create(name, parent, made =>
        {
            made.LocalPosition = new(x, 0, z);
            // Depends on the place alone, so a plant looks the same each time: x = 2, z = 1 gives
            // 135 % 60 = 15 degrees. Negative places can give negative angles.
            made.LocalEulerAngles = new(0, (x * 37 + z * 61) % 60, 0);
            made.LocalScale = new(size);
            made.Show(foot);
            // A child of its own, so that swaying leaves the foot still; size scales its height
            // along with it.
            made.Put(top, 0, height, name: "Leaves").Add<Swaying>(sway => sway.TiltDegrees = tiltDegrees);
        });
}
