namespace Quenvar.Art.Carpet;

/// <summary>Models of things whose size at rest is a hundred, because whoever moves them counts that way.</summary>
public static class HundredfoldModels
{
    public const float RestScale = 100;

    public static MeshData MakeModel(Action<Shape> model) => Shrink(Shape.Model(model, stands: false), Matrix4x4.Identity);

    /// <summary>
    /// A low wall between two points of the floor that sinks into it: its height is the third number of its scale, from five to a hundred.
    /// </summary>
    public static SceneObject PutWall(SceneObject parent, Vector2 from, Vector2 to, uint colour, float height = WallModels.LowHeight,
        params WallGap[] gaps) =>
        Scenes.Create("Wall", parent, made =>
        {
            var way = to - from;
            made.LocalPosition = new(from.X, 0, from.Y);
            made.LocalEulerAngles = new(-90, WallModels.YawDegreesOf(way), 0);
            made.LocalScale = new(RestScale);
            made.Show(Shrink(WallModels.MakeModel(way.Length(), colour, height, gaps), Matrix4x4.CreateRotationX(MathF.PI / 2)));
        });

    static MeshData Shrink(MeshData model, Matrix4x4 turn)
    {
        var transform = turn * Matrix4x4.CreateScale(1 / RestScale);
        return new Shape().At(transform).Put(model).Build(false).WithCoarse(new Shape().At(transform).Put(model.Coarse!).Build(false));
    }
}
