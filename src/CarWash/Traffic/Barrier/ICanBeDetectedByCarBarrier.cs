namespace _Game.Scripts.CarWashSystems.CarSystem;

/// <summary>Marks something that a barrier must not close upon.</summary>
public interface ICanBeDetectedByCarBarrier;
