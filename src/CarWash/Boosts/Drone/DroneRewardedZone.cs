namespace _Game.Scripts;

/// <summary>The zone below the drone, where it is offered.</summary>
public sealed class DroneRewardedZone : BoostZone<DroneRewarded>;
