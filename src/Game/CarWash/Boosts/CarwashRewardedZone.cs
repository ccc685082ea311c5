using PlovikStudio.ArcadeIdleSystem.Zones.Abstracts;
using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts;

/// <summary>Where an offer is made to whoever stands still. It pulls nobody in, and its popup goes with the player.</summary>
public abstract class CarwashRewardedZone<T> : SnapZone<T> where T : IZoneResolver, IRewardedEffect
{
    /// <summary>Opened by the offer.</summary>
    protected abstract Popup RewardedPopup { get; }

    protected override void Resolve(T resolver)
    {
        canSnap = false;
        onZoneExit.Add(() => RewardedPopup.Close());
    }
}
