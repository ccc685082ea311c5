namespace Quenvar.Services;

/// <summary>What one shown advertisement earned.</summary>
public readonly record struct AdIncome(double Amount, string Currency, string Network, string Unit, string Format);

/// <summary>
/// One format of advertisements. Its events are shared by all who care. Every <see cref="Show"/> ends either in <see cref="DisplayFailed"/>
/// or in <see cref="Displayed"/>, <see cref="RevenuePaid"/>, <see cref="RewardReceived"/> if earned, and <see cref="Hidden"/>, in this order.
/// </summary>
public interface IAdUnit
{
    event Action? Loaded;
    event Action<string>? LoadFailed;
    event Action? Displayed;
    event Action<string>? DisplayFailed;
    event Action<AdIncome>? RevenuePaid;
    event Action? RewardReceived;
    event Action? Hidden;

    /// <summary>Raised when the player pressed what was shown, which may happen several times.</summary>
    event Action? Clicked;

    bool IsReady { get; }

    void Load();

    void Show();
}

/// <summary>A small advertisement at the lower edge of the screen, beside which the game goes on.</summary>
public interface IAdBanner
{
    event Action? Loaded;
    event Action? Clicked;

    void Load();

    void Show();

    void Hide();
}

/// <summary>Shows advertisements.</summary>
public interface IAds : IService
{
    /// <summary>Raised once the service has started or failed to.</summary>
    event Action<ServiceAnswer>? Initialized;

    /// <summary>Whether advertisements may be chosen by what is known of the player.</summary>
    bool ArePersonal { get; set; }

    IAdUnit Rewarded { get; }

    /// <summary>Advertisements that come by themselves and give the player nothing. Leaving one early changes nothing.</summary>
    IAdUnit Interstitial { get; }

    IAdBanner Banner { get; }

    /// <summary>A larger banner, in the middle of the lower edge.</summary>
    IAdBanner Rectangle { get; }
}

/// <summary>Shows advertisements while the game is suspended, and a banner beside the game.</summary>
public interface IAdPresenter
{
    /// <summary>Shows an ad and says when it was closed: true after all its seconds have passed.</summary>
    /// <param name="seconds">How long the ad lasts.</param>
    /// <param name="hasReward">Whether the player loses a reward if he leaves early.</param>
    /// <param name="clicked">Called each time that the ad itself is pressed.</param>
    /// <param name="closed">Called once, when the ad has closed.</param>
    void Show(float seconds, bool hasReward, Action clicked, Action<bool> closed);

    /// <summary>Shows or hides the banner.</summary>
    void SetBanner(bool isShown, Action clicked);

    void SetRectangle(bool isShown, Action clicked);
}
