/*
 * Sets up a foamer and a washer through one shared helper, which differs only in the model and in
 * the spray that each passes in. The helper builds the stand, the machine, the zone that hands the
 * machine to the player, and the stop zone that triggers it. The player's brain must exist by
 * then.
 */
using Quenvar.Art.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the machines with which the player foams and rinses couches, each on its stand.</summary>
static class CouchMachineProps
{
    const int StreamPieceCount = 16;

    public static CouchFoamingMachine AddFoamer(SceneObject stand) => Add<CouchFoamingMachine>(stand, isWater: false, static foamer =>
        foamer.foamParticleHandler = new() { foamParticle = CouchMachineModelBuilder.AddFoam(foamer.machineEndPoint) });

    public static CouchWateringMachine AddWasher(SceneObject stand) => Add<CouchWateringMachine>(stand, isWater: true, static washer =>
    {
        var water = CouchMachineModelBuilder.AddWater(washer.Object, StreamPieceCount);
        washer.couchWateringParticleHandler = new()
        {
            waterParticle = CouchMachineModelBuilder.AddSplash(washer.Object),
            waterCylinder = water,
            bones = [.. water.Children],
            scaleFactor = 0.25f,
            offset = 60,
        };
    });

    static T Add<T>(SceneObject stand, bool isWater, Action<T> addSpray) where T : CouchMachine, new()
    {
        var machineHost = StationModelBuilder.BuildCouchMachineStand(stand, isWater);
        var machine = Scenes.Create("Couch machine", machineHost, made => made.Add<T>(it =>
        {
            var look = made.AddEmpty("Look", default);
            it.machineModels = [new([.. Enum.GetValues<SkinTypes>()], look, CouchMachineModelBuilder.Build(look, isWater))];
            it.machineEndPoint = it.machineModels[0].machineEndPoint.AddEmpty("End", default);
            // Runs after the end point is set, because the foam is attached to it.
            addSpray(it);
        }));
        var zone = machineHost.Add<CouchCleaningZone>(it =>
        {
            it.targetMachineType = machine.MachineType;
            it.targetMachine = machine;
            it.player = CarpetPlayerBuilder.Player;
        });
        // The state is passed as a function, so the stop zone can ask for the current value
        // instead of keeping the one from now.
        CarpetStandBuilder.AddStopZone(stand, () => machine.IsEquipped, zone.OnZoneComplete);
        return machine;
    }
}
