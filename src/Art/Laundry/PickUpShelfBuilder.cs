namespace Quenvar.Art.Laundry;

/// <summary>Builds a shelf of three steps for clean parcels, so that every level is seen from above. It faces +z.</summary>
public static class PickUpShelfBuilder
{
    public const int ColumnCount = 6, StepCount = 3;

    /// <summary>Columns at the end of the highest step that are marked as those of stars.</summary>
    public const int VipColumnCount = 2;

    public const float Width = ColumnCount * WorkTableBuilder.ColumnWidth + 0.1f, Depth = StepCount * StepDepth, StepDepth = 0.52f;

    const float LowestStepHeight = 0.36f, StepHeight = 0.36f, HighestStepHeight = LowestStepHeight + (StepCount - 1) * StepHeight;

    /// <summary>Sides, a back and a place for each parcel tell it from stairs while it is empty.</summary>
    static readonly MeshData Model = Shape.Model(shelf =>
    {
        for (int step = 0; step < StepCount; step++)
        {
            float height = LowestStepHeight + step * StepHeight, z = MiddleOf(step);
            shelf.Paint(Palette.Clean).At(0, (height - 0.06f) / 2, z).Box(Width - 0.08f, height - 0.06f, StepDepth - 0.02f, 0.05f)
                .Paint(Palette.White).At(0, height - 0.04f, z).Box(Width, 0.08f, StepDepth + 0.02f, 0.04f);
            foreach (int side in Sides.Both)
                shelf.Paint(Palette.White).At(side * (Width / 2 + 0.04f), height / 2 + 0.1f, z).Box(0.1f, height + 0.2f, StepDepth + 0.04f, 0.04f);
            for (int column = 0; column < ColumnCount; column++)
            {
                bool isForStars = step == StepCount - 1 && column >= ColumnCount - VipColumnCount;
                float x = (column - (ColumnCount - 1) / 2f) * WorkTableBuilder.ColumnWidth;
                shelf.Paint(isForStars ? Palette.Gold : Palette.CleanSoft).At(x, height + 0.003f, z).Tile(0.48f, 0.4f, 0);
            }
        }
        shelf.Paint(Palette.White).At(0, (HighestStepHeight + 0.2f) / 2, -Depth / 2 - 0.03f)
            .Box(Width + 0.18f, HighestStepHeight + 0.2f, 0.1f, 0.04f);
    });

    /// <summary>Builds the shelf and returns its 18 slots, the lowest step first.</summary>
    public static List<SceneObject> Build(SceneObject host)
    {
        host.Put(Model, name: "Shelf");
        var spawner = host.AddEmpty("Slots", new((1 - ColumnCount) / 2f * WorkTableBuilder.ColumnWidth, LowestStepHeight, MiddleOf(0)))
            .Add<Spawner>(it =>
        {
            it.width = ColumnCount;
            it.height = StepCount;
            it.offset = new(WorkTableBuilder.ColumnWidth, StepHeight, -StepDepth);
        });
        spawner.Generate();
        return [.. from step in Enumerable.Range(0, StepCount) from column in Enumerable.Range(0, ColumnCount) select spawner.grid[column, step]];
    }

    static float MiddleOf(int step) => (1 - step) * StepDepth;
}
