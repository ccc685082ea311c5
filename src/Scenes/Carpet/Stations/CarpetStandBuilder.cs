using Quenvar.Art.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the stands where the player's machines wait.</summary>
static class CarpetStandBuilder
{
    /// <summary>Width of the ground that counts as a stand's. Whoever is between two stands touches that of the nearer one only.</summary>
    const float GroundWidth = CarpetPlan.StandDistance - 2 * FloorPlace.BodyReach;

    public static SceneObject Add(SceneObject host, CarpetCleaningMachineType machine, Vector3 place) => Scenes.Create("Stand", host, made =>
    {
        made.LocalPosition = place;
        var model = StationModelBuilder.BuildStand(made, machine);
        var stand = made.Add<CarpetCleanerZone>(it =>
        {
            it.machineModel = model.Object;
            it.carpetCleaningMachineType = machine;
            it.player = CarpetPlayerBuilder.Player;
        });
        AddStopZone(made, () => stand.IsInHand, stand.OnZoneComplete);
    });

    /// <summary>Lets whoever stops at a stand take what is there, or put it back.</summary>
    public static void AddStopZone(SceneObject stand, Func<bool> isInHand, Action change)
    {
        ZoneProps.AddTrigger(stand, GroundWidth, StationModelBuilder.StandDepth);
        stand.Add<StandZone>(zone =>
        {
            zone.isInHand = isInHand;
            zone.player = CarpetPlayerBuilder.Player;
            zone.onZoneWaitComplete.Add(change);
        });
    }
}
