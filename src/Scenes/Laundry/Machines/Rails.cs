using Quenvar.Art.Laundry;

namespace Quenvar.Places;

/// <summary>Builds the rails on which clean clothes ride to the shelf.</summary>
static class Rails
{
    /// <summary>Adds a rail with the table at its entry.</summary>
    /// <param name="item">Row of the rail in the table of buildings.</param>
    /// <param name="place">Place of the table.</param>
    /// <param name="way">Points of the rail on the floor, in the world; it begins above the table.</param>
    /// <param name="posts">Distances along the rail at which a post holds it.</param>
    /// <param name="turn">Turn of the table.</param>
    /// <param name="zone">Where the rail is bought.</param>
    /// <param name="parent">Parent of the rail.</param>
    public static MetalBar Add(
        BuildingItem item, Vector3 place, Vector3[] way, float[] posts, float turn = 0, Vector3? zone = null, SceneObject? parent = null) =>
        BuildingProps.Add<MetalBar>(item, place, turn, (rail, content) =>
        {
            var entry = content.AddMarker("Entry", Vector3.Zero);
            rail.inputStorage = WorkTables.Add<InputStorage>(entry, LaundryRules.PieceTakenHome, 2, item.inputCapacity);
            rail.inputStorage.onAddItem.Add(rail.OnAddItemToStorage);
            var points = new List<SceneObject>();
            foreach (var at in way)
            {
                var point = content.AddMarker("Point", Vector3.Zero);
                point.Position = at with { Y = HangingRail.Height };
                points.Add(point);
            }
            rail.spline = content.AddMarker("Way", Vector3.Zero).Add<Spline>(line => line.Points.AddRange(points));
            rail.jumpPoint = content.AddMarker("Hook", Vector3.Zero);
            rail.jumpPoint.Position = rail.spline.PositionAt(MetalBar.EntryDistance);
            HangingRail.Build(content, rail.spline, posts);
        }, zone, parent);
}
