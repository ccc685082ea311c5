namespace Quenvar.SceneBuilders;

/// <summary>Marks a plant or a box that stands about only until something is built in its place. Has no hooks.</summary>
sealed class LooseDecoration : Component;

/// <summary>Clears away plants and boxes that stand where something is bought.</summary>
static class LooseDecorations
{
    const float ClearDistance = 0.6f;

    public static SceneObject MarkLoose(this SceneObject decoration)
    {
        decoration.Add<LooseDecoration>();
        return decoration;
    }

    /// <summary>Lets each loose thing go with the nearest building that will stand on it. Called once all stands.</summary>
    public static void MakeWayForBuildings(SceneObject root, List<Building> buildings)
    {
        foreach (var decoration in root.FindAllInChildren<LooseDecoration>(includesInactive: true))
        {
            var coming = buildings.Where(building => building.dropZone && Covers(building, decoration.Position))
                .MinBy(building => Vector3.DistanceSquared(building.Position, decoration.Position));
            if (coming) coming.HideOnceBought(decoration.Object);
        }
    }

    static bool Covers(Building building, Vector3 place) =>
        building.Object.FindAllInChildren<GroundBlocker>(includesInactive: true).Exists(blocker => blocker.Reaches(place, ClearDistance));
}
