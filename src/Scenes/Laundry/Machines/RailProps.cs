using Quenvar.Art.Laundry;

namespace Quenvar.SceneBuilders;

/// <summary>Puts rails into a scene, on which clean clothes ride to the shelf.</summary>
static class RailProps
{
    /// <summary>Adds a rail with the table at its entry.</summary>
    /// <param name="item">Row of the rail in the table of buildings.</param>
    /// <param name="place">Place of the table.</param>
    /// <param name="railPoints">Points of the rail on the floor, in the world; it begins above the table.</param>
    /// <param name="posts">Distances along the rail at which a post holds it.</param>
    /// <param name="yawDegrees">Turn of the table, in degrees.</param>
    /// <param name="zonePlace">Where the rail is bought.</param>
    public static MetalBar Add(
        BuildingItem item, Vector3 place, Vector3[] railPoints, float[] posts,
        float yawDegrees = 0, Vector3? zonePlace = null, SceneObject? parent = null) =>
        BuildingProps.Add<MetalBar>(item, place, yawDegrees, (rail, content) =>
        {
            var entry = content.AddEmpty("Entry", Vector3.Zero);
            rail.inputStorage = WorkTableProps.Add<InputStorage>(entry, LaundryRules.PieceTakenHome, 2, item.inputCapacity);
            rail.inputStorage.onAddItem.Add(rail.OnAddItemToStorage);
            var points = new List<SceneObject>();
            foreach (var at in railPoints)
            {
                var point = content.AddEmpty("Point", Vector3.Zero);
                point.Position = at with { Y = HangingRailBuilder.Height };
                points.Add(point);
            }
            rail.spline = content.AddEmpty("Way", Vector3.Zero).Add<Spline>(line => line.Points.AddRange(points));
            rail.jumpPoint = content.AddEmpty("Hook", Vector3.Zero);
            rail.jumpPoint.Position = rail.spline.PositionAt(MetalBar.EntryDistance);
            HangingRailBuilder.Build(content, rail.spline, posts);
        }, zonePlace, parent);
}
