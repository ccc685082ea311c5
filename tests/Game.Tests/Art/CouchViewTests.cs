/*
 * Builds couches of one to three seats and checks that the lumps of foam fill their grid, one to a
 * cell.
 */
using Quenvar.Art.Carpet;

namespace Quenvar.Tests;

public class CouchViewTests
{
    /// <summary>A lump outside the grid would never be shown, one on a border twice.</summary>
    [Theory]
    [InlineData(1, 4)]
    [InlineData(2, 6)]
    [InlineData(3, 8)]
    public void Each_cell_of_a_couch_has_a_lump_of_foam(int seats, int columns)
    {
        using var world = new HeadlessWorld();
        var model = CouchView.Build(Scenes.Create("couch"), seats).Model;
        // Half the grid is added to count cells from 0: with 4 columns, a lump at -1.5 cells gives
        // floor(0.5), column 0.
        var cells = from lump in Enumerable.Range(0, model.ChildCount)
                    let place = model.Child(lump).Position - model.Position
                    select ((int)MathF.Floor(place.X / CouchView.CellSize + columns / 2f),
                        (int)MathF.Floor(place.Z / CouchView.CellSize + CouchView.RowCount / 2f));
        Assert.Equal(from x in Enumerable.Range(0, columns) from z in Enumerable.Range(0, CouchView.RowCount) select (x, z), cells.Order());
    }
}
