using Quenvar.Engine;

namespace Quenvar.Art.Laundry;

/// <summary>Three steps full of clean parcels, so that every level is seen from above. Faces +z.</summary>
public static class PickUpShelf
{
    public const int Columns = 6, Steps = 3;
    public const float Width = Columns * WorkTable.Across + 0.1f, Depth = Steps * StepDepth, StepDepth = 0.52f;

    const float Lowest = 0.36f, Rise = 0.36f;

    static readonly MeshData Model = Shape.Model(shelf =>
    {
        for (int step = 0; step < Steps; step++)
        {
            float height = Lowest + step * Rise;
            shelf.Paint(Palette.Clean).At(0, (height - 0.06f) / 2, Middle(step)).Box(Width - 0.08f, height - 0.06f, StepDepth - 0.02f, 0.05f)
                .Paint(Palette.White).At(0, height - 0.04f, Middle(step)).Box(Width, 0.08f, StepDepth + 0.02f, 0.04f);
        }
    });

    /// <summary>Builds the shelf and returns its 18 slots, the lowest step first.</summary>
    public static List<SceneObject> Build(SceneObject place)
    {
        place.Put(Model, name: "Shelf");
        var slots = new List<SceneObject>();
        for (int step = 0; step < Steps; step++) slots.AddRange(WorkTable.Slots(place, Columns, 1, Lowest + step * Rise, Middle(step)));
        return slots;
    }

    static float Middle(int step) => (1 - step) * StepDepth;
}
