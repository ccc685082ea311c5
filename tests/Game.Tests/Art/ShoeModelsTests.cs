/*
 * Checks that pairs of shoes of each cut, clean or not, stand at height 0 and fit the work table.
 */
using Quenvar.Art.Laundry;

namespace Quenvar.Tests;

public class ShoeModelsTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Pairs_of_shoes_stand_on_the_floor_and_fit_their_column(bool isClean)
    {
        foreach (var cut in Enum.GetValues<ShoeCut>())
        {
            var box = ShoeModels.PairOf(cut, isClean).Bounds;
            Assert.Equal(0, box.Min.Y, 0.01f);
            Assert.True(box.Size.X <= WorkTableBuilder.ColumnWidth && box.Size.Z <= WorkTableBuilder.RowDepth, $"{cut} is {box.Size}");
            // A pair lower than nine tenths of PairHeight would leave a visible gap below the one
            // on top.
            Assert.True(box.Size.Y >= ShoeModels.PairHeight * 0.9f, $"a pair would float over {cut}");
        }
    }
}
