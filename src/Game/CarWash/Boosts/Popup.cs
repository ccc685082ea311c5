using Quenvar.Engine;

namespace _Game.Scripts.CarWashSystems.CarWashUtilities;

/// <summary>Owns a popup of the car wash.</summary>
public interface IPopupResolver;

/// <summary>Base of the popups of the car wash. Whoever owns one resolves it once, before it is first opened.</summary>
public abstract class Popup : Component
{
    public bool IsOpen { get; protected set; }

    public abstract void ResolveDependencies(IPopupResolver popupResolver);

    public abstract void Open();

    public abstract void Close();
}
