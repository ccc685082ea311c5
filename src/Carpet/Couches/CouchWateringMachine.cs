/*
 * Rinsing variant of the couch machine: it wants foamed couches and foamed spots, and marks a
 * finished spot as watered.
 */
namespace _Game.Scripts;

/// <summary>Rinses the foam off couches. A spot counts once the water has got there.</summary>
public sealed class CouchWateringMachine : CouchMachine
{
    public CouchWateringParticleHandler couchWateringParticleHandler = null!;

    public override MachineTypes MachineType => MachineTypes.CouchWateringMachine;
    protected override MachineParticleHandler MachineParticleHandler => couchWateringParticleHandler;
    protected override CouchStates WantedCouchState => CouchStates.Foamed;
    protected override CouchCleanableSpot.States WantedSpotState => CouchCleanableSpot.States.Foamed;
    protected override float WalkSpeedScale => LaundryRemoteConfig.Current.couchCleaningConfigs.couchWateringSlow;
    protected override (string Key, float? Volume) Sound => ("couch_watering_machine", 0.75f);
    /// <summary>
    /// True once the last piece of the stream is less than 0.5 from the aimed spot; the handler
    /// renews it in Tick and clears it in Activate.
    /// </summary>
    protected override bool IsTargetReached => couchWateringParticleHandler.IsReachedTarget;

    protected override void FinishSpot(Couch couch, CouchCleanableSpot spot) => couch.SetWatered(spot);
}
