namespace Quenvar.Places;

/// <summary>Marks a plant or a box that stands about only until something is built in its place. Has no hooks.</summary>
sealed class LooseThing : Component;

/// <summary>Clears away plants and boxes that stand where something is bought.</summary>
static class LooseThings
{
    const float Room = 0.6f;

    public static SceneObject MarkLoose(this SceneObject thing)
    {
        thing.Add<LooseThing>();
        return thing;
    }

    /// <summary>Lets each loose thing go with the building that will stand on it. Called once all stands.</summary>
    public static void GiveWay(SceneObject root, List<Building> buildings)
    {
        foreach (var thing in root.FindAllInChildren<LooseThing>(inactive: true))
            if (buildings.Find(building => building.dropZone && Covers(building, thing.Position)) is var coming && coming)
                coming.buildingObjects[0].hideObjects.Add(thing.Object);
    }

    static bool Covers(Building building, Vector3 place) => building.Object.FindAllInChildren<GroundBlocker>(inactive: true).Exists(blocker =>
    {
        var way = Vector3.Abs(blocker.Object.ToLocal(place) - blocker.Center);
        return way.X < blocker.Size.X / 2 + Room && way.Z < blocker.Size.Y / 2 + Room;
    });
}
