using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts;

/// <summary>Something that a popup gives for watching an ad or for tickets.</summary>
public interface IRewardedEffect : IPopupResolver, IZoneResolver
{
    int TicketCost { get; }

    IRewardedPopup RewardedPopup { get; }

    /// <summary>How the boost was paid, for analytics.</summary>
    string ClaimType { get; set; }

    void ActivateEffect();

    void SendClaimedEvent();

    /// <summary>Reports that the player has closed the popup without taking anything.</summary>
    void SendSkipEvent();
}
