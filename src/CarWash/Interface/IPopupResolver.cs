namespace _Game.Scripts.CarWashSystems.CarWashUtilities;

/// <summary>Owns a popup of the car wash.</summary>
public interface IPopupResolver;
