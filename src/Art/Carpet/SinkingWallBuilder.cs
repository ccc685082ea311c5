namespace Quenvar.Art.Carpet;

/// <summary>Builds walls that sink into the floor when a room of the carpet shop opens.</summary>
public static class SinkingWallBuilder
{
    /// <summary>
    /// A low wall between two points of the floor that sinks into it: its height is the third number of its scale, from five to a hundred.
    /// </summary>
    public static SceneObject PutWall(SceneObject parent, Vector2 from, Vector2 to, uint colour, float height = WallModels.LowHeight,
        params WallGap[] gaps) =>
        Scenes.Create("Wall", parent, made =>
        {
            var offset = to - from;
            made.LocalPosition = new(from.X, 0, from.Y);
            made.LocalEulerAngles = new(-90, WallModels.YawDegreesOf(offset), 0);
            made.LocalScale = new(HundredfoldModels.RestScale);
            made.Show(HundredfoldModels.Shrink(WallModels.MakeModel(offset.Length(), colour, height, gaps), Matrix4x4.CreateRotationX(MathF.PI / 2)));
        });
}
