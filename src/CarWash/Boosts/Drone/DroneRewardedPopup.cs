/*
 * Writes the drone's reward time into the offer once, when the popup is wired, and plays a sound
 * on each opening; a resolver that is no DroneRewarded fails the cast.
 */
using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts;

/// <summary>Offers the drone, and says how long that helps.</summary>
public sealed class DroneRewardedPopup : RewardedPopup
{
    public UiText timerText = null!;

    public override void ResolveDependencies(IPopupResolver popupResolver)
    {
        base.ResolveDependencies(popupResolver);
        timerText.Text = ((DroneRewarded)popupResolver).RewardTime.GetCountdownAsTimeFormat();
    }

    public override void Open()
    {
        base.Open();
        SoundManager.Instance.PlaySound(SoundType.DronePopup);
    }
}
