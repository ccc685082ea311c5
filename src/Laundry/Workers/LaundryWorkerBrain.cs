namespace _Game.Scripts;

/// <summary>A worker who carries garments in the laundry.</summary>
public sealed class LaundryWorkerBrain : AIWorkerBrain;
