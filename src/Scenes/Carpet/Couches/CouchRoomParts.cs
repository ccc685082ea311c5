using Quenvar.Art.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>The parts of the couch room, for whoever brings it to life.</summary>
/// <param name="FoamStand">Stand from which the machine for foaming couches is taken.</param>
/// <param name="WaterStand">Stand from which the machine for rinsing them is taken.</param>
/// <param name="Road">The road on which couches ride from truck to truck.</param>
/// <param name="EntranceTruck">The truck that brings couches, on the left.</param>
/// <param name="ExitTruck">The truck that takes them away, on the right.</param>
sealed record CouchRoomParts(
    SceneObject FoamStand, SceneObject WaterStand, CouchRoadView Road, CouchTruckView EntranceTruck, CouchTruckView ExitTruck);
