using Quenvar.Art.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the stands where the player's machines wait.</summary>
static class CarpetStandBuilder
{
    /// <summary>How far before a stand it counts: from the camera, somebody's head covers it from there, and he seems to stand on it.</summary>
    const float FrontReach = 0.9f;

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
        ZoneProps.AddTrigger(stand, StationModelBuilder.StandWidth, StationModelBuilder.StandDepth + FrontReach).Centre -=
            new Vector3(0, 0, FrontReach / 2);
        stand.Add<StandZone>(zone =>
        {
            zone.isInHand = isInHand;
            zone.onZoneWaitComplete.Add(change);
        });
    }
}
