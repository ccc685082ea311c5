namespace _Game.Scripts.CarWashSystems.CarWashUtilities;

/// <summary>Something that owns a popup of the car wash.</summary>
public interface IPopupResolver;
