/*
 * Tells the base machine, which searches, aims and times the work, to pick dirty spots on dirty
 * couches, and passes each finished one to the couch.
 */
namespace _Game.Scripts;

/// <summary>Covers dirty couches with foam.</summary>
public sealed class CouchFoamingMachine : CouchMachine
{
    public FoamParticleHandler foamParticleHandler = null!;

    public override MachineTypes MachineType => MachineTypes.CouchFoamMachine;
    protected override MachineParticleHandler MachineParticleHandler => foamParticleHandler;
    protected override CouchStates WantedCouchState => CouchStates.Dirty;
    protected override CouchCleanableSpot.States WantedSpotState => CouchCleanableSpot.States.Dirty;
    protected override float WalkSpeedScale => LaundryRemoteConfig.Current.couchCleaningConfigs.couchFoamingSlow;
    protected override (string Key, float? Volume) Sound => ("couch_foaming_machine", null);

    /// <summary>
    /// The spot becomes Foamed, so the next search skips it; past the couch's threshold this same
    /// call foams the remaining spots too.
    /// </summary>
    protected override void FinishSpot(Couch couch, CouchCleanableSpot spot) => couch.SetFoamed(spot);
}
