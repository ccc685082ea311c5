using Quenvar.Art.Laundry;

namespace Quenvar.Tests;

public class ShoeModelsTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Pairs_stand_on_the_floor_and_fit_their_column(bool isClean)
    {
        foreach (var cut in Enum.GetValues<ShoeCut>())
        {
            var box = ShoeModels.Pair(cut, isClean).Bounds;
            Assert.Equal(0, box.Min.Y, 0.01f);
            Assert.True(box.Size.X <= WorkTable.Across && box.Size.Z <= WorkTable.Along, $"{cut} is {box.Size}");
            Assert.True(box.Size.Y >= ShoeModels.Step * 0.9f, $"a pair would float over {cut}");
        }
    }
}
