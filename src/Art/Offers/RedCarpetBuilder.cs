namespace Quenvar.Art;

/// <summary>
/// Lays the red carpet on which a VIP is received, 1.5 wide and 3.4 long, between golden posts with ropes. Its end with the star lies at +z.
/// </summary>
public static class RedCarpetBuilder
{
    const float Width = 1.5f, Length = 3.4f, RopeHeight = 0.72f;

    static readonly MeshData Cloth = Shape.Model(carpet => carpet
        .Paint(0xFFC93A, 0.2f).At(0, 0.012f, 0).Box(Width, 0.024f, Length, 0.012f, 1) // golden rim
        .Paint(0xE2384A, 0.08f).At(0, 0.02f, 0).Box(Width - 0.16f, 0.03f, Length - 0.16f, 0.012f, 1)
        .At(0, 0.035f, Length / 2 - 0.8f, 0, -MathF.PI / 2).Put(Star), stands: false);

    static readonly MeshData Posts = Shape.Model(posts =>
    {
        foreach (int side in Sides.Both)
            for (int i = 0; i < 3; i++)
            {
                float x = side * (Width / 2 + 0.2f), z = (i - 1) * (Length / 2 - 0.15f);
                posts.Paint(Palette.Gold, 0.6f).At(x, 0.04f, z).Lathe((0, 0.03f), (0.1f, 0.03f), (0.19f, -0.01f), (0.19f, -0.04f))
                    .At(x, 0.42f, z).Capsule(0.04f, 0.72f, 2, 8)
                    .At(x, 0.86f, z).Ball(0.085f);
            }
        posts.At(0, 0, 0).Put(Ropes);
    });

    static MeshData Star =>
        ReliefShape.Model(star => star.Paint(0xFFD95C, 0.4f).AddCushion(0.02f, ReliefShape.Star(5, 0.42f, 0.2f), bevel: 0.03f), stands: false);

    static MeshData Ropes => SoftShape.Model(ropes =>
    {
        ropes.Paint(0xB62846);
        foreach (int side in Sides.Both)
            for (int i = 0; i < 2; i++)
            {
                float x = side * (Width / 2 + 0.2f), from = (i - 1) * (Length / 2 - 0.15f), to = i * (Length / 2 - 0.15f);
                ropes.Tube(0.04f, isClosed: false, new(x, RopeHeight, from), new(x, RopeHeight - 0.2f, float.Lerp(from, to, 0.3f)),
                    new(x, RopeHeight - 0.2f, float.Lerp(from, to, 0.7f)), new(x, RopeHeight, to));
            }
    }, stands: false);

    public static void Build(SceneObject host)
    {
        host.Put(Cloth, name: "Carpet");
        host.Put(Posts, name: "Posts");
    }
}
