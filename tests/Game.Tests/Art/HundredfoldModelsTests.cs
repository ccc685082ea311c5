/*
 * Checks that the z scale of a wall sets its height, 100 being full height and 5 a twentieth,
 * while its foot stays on the ground.
 */
using Quenvar.Art.Carpet;

namespace Quenvar.Tests;

public sealed class HundredfoldModelsTests
{
    [Theory]
    [InlineData(100, 1)]
    [InlineData(5, 0.05f)]
    public void A_wall_rises_with_its_scale(float scale, float heightShare)
    {
        using var world = new HeadlessWorld();
        var wall = SinkingWallBuilder.PutWall(Scenes.Create("room"), new(-2, 1), new(2, 1), 0xFFFFFF);
        wall.LocalScale = new(100, 100, scale);
        var bounds = wall.Find<MeshView>()!.WorldBounds;
        Assert.Equal(0, bounds.Min.Y, 0.01f);
        Assert.Equal(WallModels.LowHeight * heightShare, bounds.Max.Y, 0.1f);
        // From (-2, 1) to (2, 1) the middle is (0, 1).
        Assert.Equal(new Vector3(0, 0, 1), new Vector3(MathF.Round(bounds.Centre.X), 0, MathF.Round(bounds.Centre.Z)));
    }
}
