namespace Quenvar.Art.Laundry;

/// <summary>
/// Builds the metal rail on which clean clothes ride to the desk: a tube along a curve that begins at a post on its table and is
/// held from above by bent posts.
/// </summary>
public static class HangingRailBuilder
{
    /// <summary>Height of the tube; garments hang below it down to about 1.1, and people walk under it.</summary>
    public const float Height = 2.3f;

    const float TubeRadius = 0.055f, PostReach = 0.62f;

    /// <summary>Draws the tube along a curve whose points exist already.</summary>
    /// <param name="posts">Distances along the curve at which a post stands, to the right of the way.</param>
    public static SceneObject Build(SceneObject host, Spline curve, float[] posts) => Scenes.Create("Rail", host, made =>
    {
        made.Show(Shape.Model(rail =>
        {
            rail.Paint(Palette.Clean, 0.5f);
            float length = curve.Length, from = 0;
            while (from < length)
            {
                // Straight parts need no more than their ends.
                float to = MathF.Min(from + 0.3f, length);
                while (to < length && Vector3.Dot(curve.TangentAt(from), curve.TangentAt(to + 0.05f)) > 0.9995f) to = MathF.Min(to + 0.3f, length);
                rail.Bar(made.ToLocal(curve.PositionAt(from)), made.ToLocal(curve.PositionAt(to)), TubeRadius, 4, 8);
                from = to;
            }
            AddStart(rail, made.ToLocal(curve.PositionAt(0)));
            foreach (float post in posts)
                AddPost(rail, made.ToLocal(curve.PositionAt(post)), Vector3.Transform(curve.TangentAt(post), Quaternion.Conjugate(made.Rotation)));
        }));
    });

    static void AddStart(Shape rail, Vector3 at) => rail
        .Paint(Palette.White).Bar(new(at.X, WorkTableBuilder.TopHeight, at.Z), at, 0.07f, 4, 8)
        .Paint(Palette.Yellow).At(at.X, at.Y, at.Z).Ball(0.12f, 1, 4, 8);

    static void AddPost(Shape rail, Vector3 at, Vector3 direction)
    {
        var foot = new Vector3(at.X, 0, at.Z) + new Vector3(direction.Z, 0, -direction.X) * PostReach;
        var (top, over) = (new Vector3(foot.X, at.Y + 0.22f, foot.Z), new Vector3(at.X, at.Y + 0.22f, at.Z));
        rail.Paint(Palette.White).Bar(foot, top, 0.07f, 4, 8)
            .Bar(top, over, 0.07f, 4, 8)
            .Bar(over, at, 0.05f, 4, 8)
            .Paint(Palette.Ink).At(foot.X, 0.05f, foot.Z).Cylinder(0.24f, 0.1f);
    }
}
