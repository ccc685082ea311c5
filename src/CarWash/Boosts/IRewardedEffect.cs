using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts;

/// <summary>Something that a popup gives for watching the card or for tickets.</summary>
public interface IRewardedEffect : IPopupResolver, IZoneResolver
{
    int TicketCost { get; }

    IRewardedPopup RewardedPopup { get; }

    /// <summary>How it was paid, for analytics.</summary>
    string ClaimType { get; set; }

    void ActivateEffect();

    void SendClaimedEvent();

    /// <summary>The player has closed the popup without taking anything.</summary>
    void SendSkipEvent();
}

/// <summary>Makes the offer.</summary>
public interface IRewardedPopup
{
    bool IsOpen { get; }

    void ResolveDependencies(IPopupResolver popupResolver);

    void Open();

    void Close();
}

/// <summary>Works for a while, which a timer at the rim shows.</summary>
public interface IHasRewardedTimer
{
    /// <summary>Every frame while it works.</summary>
    event Action? OnTimerTick;

    float LeftTime { get; }

    /// <summary>Seconds from start to end.</summary>
    float RewardTime { get; }

    bool IsEffectActive { get; }
}
