using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>
/// A room that opens when it is bought, as lists of what changes then. Walls sink and rise by the third number of their scale, from five to a
/// hundred; floors and furniture grow from nothing to one.
/// </summary>
/// <param name="GardenAt">Where the back wall goes.</param>
public sealed record ShopRoom(string Name, float GardenAt)
{
    /// <summary>What promises the room as long as it is closed.</summary>
    public List<SceneObject> ClosingObjects { get; } = [];

    /// <summary>Simply there from then on.</summary>
    public List<SceneObject> OpeningObjects { get; } = [];

    public List<SceneObject> ClosingWalls { get; } = [];
    public List<SceneObject> OpeningWalls { get; } = [];
    public List<SceneObject> Floors { get; } = [];
    public List<SceneObject> Furniture { get; } = [];

    /// <summary>Shown one by one.</summary>
    public List<SceneObject> Stations { get; } = [];

    /// <summary>Puts everything at once as it is before or after the room is bought; the garden is its owner's.</summary>
    public void Show(bool isOpen)
    {
        foreach (var one in ClosingObjects.Concat(ClosingWalls)) one.Active = !isOpen;
        foreach (var one in OpeningObjects.Concat(OpeningWalls).Concat(Floors).Concat(Furniture).Concat(Stations)) one.Active = isOpen;
    }
}
