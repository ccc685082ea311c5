namespace _Game.Scripts;

/// <summary>What a carrier of the carpet shop holds. Deals with every storage at which the carrier stands.</summary>
public sealed class CarpetWorkerStacker : WorkerStack;
