namespace _Game.Scripts;

/// <summary>Works in the laundry.</summary>
public sealed class LaundryWorkerBrain : AIWorkerBrain;
