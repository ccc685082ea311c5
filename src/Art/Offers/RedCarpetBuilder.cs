/*
 * Builds a carpet and its roped posts as two shared models, which Build puts under a host together
 * and PutRopes puts without the cloth. The crown is set into the cloth's model and the ropes into
 * that of the posts, so neither becomes an object of its own.
 */
namespace Quenvar.Art;

/// <summary>
/// Lays the red carpet on which a VIP is received, 1.5 wide and 3.4 long, between golden posts with ropes. The crown on it points to +x.
/// </summary>
public static class RedCarpetBuilder
{
    const float Width = 1.5f, Length = 3.4f, RopeHeight = 0.72f;

    static readonly MeshData Cloth = Shape.Model(carpet =>
    {
        carpet.Paint(Palette.Cream, 0.2f).At(0, 0.012f, 0).Box(Width, 0.024f, Length, 0.012f, 1) // rim
            .Paint(0xD6336C, 0.08f).At(0, 0.02f, 0).Box(Width - 0.2f, 0.03f, Length - 0.2f, 0.012f, 1)
            .At(0, 0.035f, 0, -MathF.PI / 2, -MathF.PI / 2).Put(Crown);
        // Nine studs a side, from z = -1.44 to 1.44, which keeps them on the inner cloth that ends
        // at 1.6.
        foreach (int side in Sides.Both)
            for (int i = -4; i <= 4; i++) carpet.Paint(0xFFD95C, 0.4f).At(side * 0.5f, 0.035f, i * 0.36f).Lathe((0, 0.008f), (0.05f, 0));
    }, stands: false);

    static readonly MeshData Posts = Shape.Model(posts =>
    {
        foreach (int side in Sides.Both)
            for (int i = 0; i < 3; i++)
            {
                // Posts stand at x = ±0.95 and z = -1.55, 0 and 1.55. The ropes repeat these
                // formulas, so change both together.
                float x = side * (Width / 2 + 0.2f), z = (i - 1) * (Length / 2 - 0.15f);
                posts.Paint(Palette.Gold, 0.6f).At(x, 0.04f, z).Lathe((0, 0.03f), (0.1f, 0.03f), (0.19f, -0.01f), (0.19f, -0.04f))
                    .At(x, 0.42f, z).Capsule(0.04f, 0.72f, 2, 8)
                    .At(x, 0.86f, z).Ball(0.085f);
            }
        posts.At(0, 0, 0).Put(Ropes);
    });

    /// <summary>
    /// A property, because a static field down here would not yet be set while the initialiser of
    /// Cloth runs.
    /// </summary>
    static MeshData Crown => ReliefShape.Model(crown => crown.Paint(0xFFD95C, 0.4f)
        .AddCushion(0.02f, ReliefShape.Mirror((0.3f, -0.24f), (0.42f, 0.2f), (0.2f, 0), (0, 0.3f)), bevel: 0.03f), stands: false);

    static MeshData Ropes => SoftShape.Model(ropes =>
    {
        ropes.Paint(0xB62846);
        foreach (int side in Sides.Both)
            for (int i = 0; i < 2; i++)
            {
                // Rope 0 spans z from -1.55 to 0 and rope 1 from 0 to 1.55, so both meet at the
                // middle post.
                float x = side * (Width / 2 + 0.2f), from = (i - 1) * (Length / 2 - 0.15f), to = i * (Length / 2 - 0.15f);
                ropes.Tube(0.04f, isClosed: false, new(x, RopeHeight, from), new(x, RopeHeight - 0.2f, float.Lerp(from, to, 0.3f)),
                    new(x, RopeHeight - 0.2f, float.Lerp(from, to, 0.7f)), new(x, RopeHeight, to));
            }
    }, stands: false);

    public static void Build(SceneObject host)
    {
        host.Put(Cloth, name: "Carpet");
        PutRopes(host);
    }

    /// <summary>Puts only the posts with their ropes.</summary>
    public static void PutRopes(SceneObject host) => host.Put(Posts, name: "Posts");
}
