/*
 * Plays the part of an ad network with two full-screen units and two banners, which share one
 * script and one presenter. A unit must be loaded before each showing: Load makes it ready, Show
 * uses that up and ends in either End or Fail, which raise the events. Loads and scripted outcomes
 * pass through Reply, so a hanging script silences them, while a presenter's answer comes back
 * through Ask.
 */
using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>
/// Advertises nothing: an ad is a hint about the game and takes five seconds. The next one is always at hand.
/// Without a presenter, as in tests, ads are over at once.
/// Scripted answers: "watched", "closed", "display_failed".
/// </summary>
public sealed class SimulatedAds : SimulatedService, IAds
{
    readonly SimulatedAdUnit _rewarded, _interstitial;
    readonly SimulatedBanner _banner, _rectangle;

    public SimulatedAds(ServiceScript script) : base(script)
    {
        _rewarded = new(this, hasReward: true);
        _interstitial = new(this, hasReward: false);
        // The lambda looks up Presenter at each call, so one set after construction still counts;
        // without one, showing a banner does nothing.
        _banner = new(this, (isShown, clicked) => Presenter?.SetBanner(isShown, clicked));
        _rectangle = new(this, (isShown, clicked) => Presenter?.SetRectangle(isShown, clicked));
    }

    public event Action<ServiceAnswer>? Initialized;

    /// <summary>Changes nothing here: everybody sees the same ads.</summary>
    public bool ArePersonal { get; set; }

    /// <summary>Where ads are shown; set by the interface.</summary>
    public IAdPresenter? Presenter { get; set; }

    public IAdUnit Rewarded => _rewarded;

    public IAdUnit Interstitial => _interstitial;

    public IAdBanner Banner => _banner;

    public IAdBanner Rectangle => _rectangle;

    /// <summary>
    /// The caller hears the answer before the listeners of Initialized do, and both hear of a
    /// failed start too.
    /// </summary>
    public override void Start(Action<ServiceAnswer> answered) => base.Start(answer =>
    {
        answered(answer);
        Initialized.Raise(answer);
    });

    sealed class SimulatedBanner(SimulatedAds ads, Action<bool, Action> present) : IAdBanner
    {
        public event Action? Loaded;
        public event Action? Clicked;

        public void Load() => ads.Reply(() =>
        {
            if (!ads.Script.Failing) Loaded.Raise();
        });

        public void Show() => SetShown(true);

        public void Hide() => SetShown(false);

        void SetShown(bool isShown) => present(isShown, () => Clicked.Raise());
    }

    sealed class SimulatedAdUnit(SimulatedAds ads, bool hasReward) : IAdUnit
    {
        const float AdSeconds = 5;

        bool _isShowing;

        public event Action? Loaded;
        public event Action<string>? LoadFailed;
        public event Action? Displayed;
        public event Action<string>? DisplayFailed;
        public event Action<AdIncome>? RevenuePaid;
        public event Action? RewardReceived;
        public event Action? Hidden;
        public event Action? Clicked;

        public bool IsReady { get; private set; }

        /// <summary>
        /// A load asked for during a showing queues itself again until the ad is over, so Loaded
        /// never comes in the middle of one. If an ad is ready already, no event follows.
        /// </summary>
        public void Load() => ads.Reply(() =>
        {
            if (ads.Script.Failing) LoadFailed.Raise("There are no advertisements.");
            else if (_isShowing) Load();
            else if (!IsReady)
            {
                IsReady = true;
                Loaded.Raise();
            }
        });

        public void Show()
        {
            if (!IsReady || _isShowing)
            {
                // Bypasses Reply, so this refusal arrives even while the service hangs.
                PostToLaterFrame(() => DisplayFailed.Raise("No advertisement is ready."));
                return;
            }
            IsReady = false;
            _isShowing = true;
            // Both units draw from the same list of answers, in the order of their showings. A
            // refused showing above uses none up.
            string answer = ads.NextAnswer("");
            if (answer == "display_failed") ads.Reply(() => Fail("The advertisement can't be shown."));
            else if (answer == "" && ads.Presenter is { } presenter)
                Ask(closed => presenter.Show(AdSeconds, hasReward, () => Clicked.Raise(), closed), End, Fail);
            else ads.Reply(() => End(answer != "closed"));
        }

        void Fail(string reason)
        {
            _isShowing = false;
            DisplayFailed.Raise(reason);
        }

        /// <summary>
        /// The flag is cleared first, so a listener may load the next ad at once. An ad closed
        /// early still raises all but RewardReceived, and the reward comes before Hidden.
        /// </summary>
        void End(bool isWatched)
        {
            _isShowing = false;
            Displayed.Raise();
            RevenuePaid.Raise(hasReward ? new(0, "USD", "card", "rewarded", "REWARDED") : new(0, "USD", "card", "interstitial", "INTER"));
            if (hasReward && isWatched) RewardReceived.Raise();
            Hidden.Raise();
        }
    }
}
