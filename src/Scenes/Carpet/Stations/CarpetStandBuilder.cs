using Quenvar.Art.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the stands where the player's machines wait.</summary>
static class CarpetStandBuilder
{
    const float StopSeconds = 0.4f;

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
        AddStopZone(made, stand.OnZoneComplete);
    });

    /// <summary>Lets whoever stops at a stand take what is there, or put it back.</summary>
    public static void AddStopZone(SceneObject stand, Action change)
    {
        ZoneProps.AddTrigger(stand, StationModelBuilder.StandWidth, StationModelBuilder.StandDepth);
        stand.Add<Zone>(zone =>
        {
            zone.actionStartDuration = StopSeconds;
            zone.onZoneWaitComplete.Add(change);
        });
    }
}
