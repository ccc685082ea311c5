namespace _Game.Scripts;

/// <summary>Deals with every storage that its worker stands at.</summary>
public sealed class CarpetWorkerStacker : WorkerStack;
