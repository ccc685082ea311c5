using PlovikStudio.ArcadeIdleSystem.Utils;

namespace Quenvar.Tests;

public sealed class RaycastPositionerTests : WorldWithSaves
{
    [Theory]
    [InlineData(3, true)]
    [InlineData(30, false)]
    public void A_spot_lies_beside_what_stands_in_the_way(float width, bool isFound)
    {
        var middle = new Vector3(0, 0, 3);
        Scenes.Create("Table", build: made => made.Add<BoxCollider>(box =>
        {
            box.Centre = middle;
            box.Size = new(width, 2, width);
        }));
        var positioner = Scenes.Create("Positioner", null, static made => made.Add<RaycastPositioner>(static it =>
        {
            (it.rayDistance, it.spawnRadius, it.spawnedObjectLayer) = (0.6f, 2, 1);
        }));
        World.Step();
        for (int i = 0; i < 20; i++)
        {
            (bool IsFound, Vector3 Spot)? answer = null;
            positioner.TryPositioningAroundNoOverlap(positioner.Object, (found, spot) => answer = (found, spot));
            Assert.Equal(isFound, answer?.IsFound);
            var aside = Vector3.Abs(answer!.Value.Spot - middle);
            if (isFound) Assert.True(MathF.Max(aside.X, aside.Z) > width / 2);
        }
    }
}
