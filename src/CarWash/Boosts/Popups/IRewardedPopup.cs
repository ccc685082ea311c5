using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts;

/// <summary>A popup that offers a boost.</summary>
public interface IRewardedPopup
{
    bool IsOpen { get; }

    void ResolveDependencies(IPopupResolver popupResolver);

    void Open();

    void Close();
}
