using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>
/// Opens the windows that offer something from the store, one after the other. Features ask it; what comes uninvited waits for a quiet moment.
/// Lives in the managers scene; start-up wires it.
/// </summary>
public sealed class LaundryPurchaseProposer : PurchaseProposeHandler
{
    /// <summary>Seconds by which the first request after the start comes earlier than later ones, so that it may open at once.</summary>
    const float HeadStartSeconds = 10;

    /// <summary>Seconds after a purchase or an ad break in which nobody is asked for money.</summary>
    const float CalmSeconds = 120;

    public ProposePopUpSettings proposePopUpSettings = new();
    public OfferPrizeSettings offerPrizeSettings = null!;
    public ActivityTracker activityTracker = null!;
    public ProposalPopup defaultPopup = null!;
    public PetProposalPopup petProposalPopup = null!;

    /// <summary>Window for offers on the way into the car wash.</summary>
    public ProposalPopup? carwashMapBuyProposalPopup;

    /// <summary>The window before an ad break, after which something may be proposed.</summary>
    public InterPopupController interPopupController = null!;

    /// <summary>The moments at which something is proposed, in the order in which they are resolved.</summary>
    readonly IProposalHandler[] _handlers;

    readonly Dictionary<string, IProposalPopup> _proposalPopups = [];
    readonly ProposalQueue<Request> _queue = new();

    /// <summary>When each product was proposed last, in game time.</summary>
    readonly Dictionary<string, double> _lastShownTimes = [];

    /// <summary>When something was proposed last, and when something was bought, in game time.</summary>
    double _lastProposalTime, _lastPurchaseTime = double.NegativeInfinity;

    /// <summary>Seconds between two proposals of one product, and of any.</summary>
    float _sameProposalPause = 60, _anyProposalPause;

    public LaundryPurchaseProposer() => _handlers =
    [
        new BuildingProposalHandler(), new AppOpenProposalHandler(), InterstitialProposalHandler,
        new WorkerProposalHandler(), new RewardedProposalHandler(), new MapOpenProposalHandler(),
    ];

    /// <summary>Raised when a proposal has closed and nothing else waits.</summary>
    public event Action? OnProposalsCompleted;

    /// <summary>Raised when the player has bought what a proposal offered.</summary>
    public event Action? OnPurchaseMade;

    public ProposePopUpSettings ProposePopUpSettings => proposePopUpSettings;
    public PetProposalPopup PetProposalPopup => petProposalPopup;
    public InterstitialProposalHandler InterstitialProposalHandler { get; } = new();

    /// <summary>Window for offers within the car wash.</summary>
    public CarwashMiddlewarePopup CarwashMiddlewarePopup { get; } = new();

    public override IProposalPopup? ProposalPopup { get; set; }
    public bool IsShowingProposal { get; private set; }

    /// <summary>Whether a proposal shows or waits for its turn.</summary>
    public bool IsBusy => IsShowingProposal || _queue.Count > 0;

    /// <summary>Whether a proposal that nobody has asked for may open.</summary>
    bool IsWelcome
    {
        get
        {
            double lastSpendingTime = Math.Max(_lastPurchaseTime, IdleInventory.LastPaymentTime);
            return QuietMoment.IsNow && Clock.GameTime >= Math.Max(lastSpendingTime, AdsManager.Instance.LastBreakTime) + CalmSeconds;
        }
    }

    public override void ResolveDependencies()
    {
        try
        {
            IAPManager.Instance.OnPurchaseCompleted += _ => _lastPurchaseTime = Clock.GameTime;
            foreach (var box in proposePopUpSettings.proposalContainer)
            {
                var popup = FindPopup(box.proposalType);
                if (popup.IsAlive()) _proposalPopups.Add(box.productIDContainer.productId, popup);
            }
            SceneManager.onSceneChangeStarted += OnSceneChangeStarted;
            // What the player asks for opens even where nothing is proposed.
            defaultPopup.ResolveDependencies();
            petProposalPopup.ResolveDependencies();
            if (carwashMapBuyProposalPopup) carwashMapBuyProposalPopup.ResolveDependencies();
            var configs = LaundryRemoteConfig.Current.purchaseProposalConfigs;
            if (!configs.isActive) return;
            _sameProposalPause = configs.sameProposalCooldown;
            _anyProposalPause = configs.shownRecentlyThreshold;
            _lastProposalTime = Clock.GameTime - _anyProposalPause - HeadStartSeconds;
            foreach (var box in proposePopUpSettings.proposalContainer)
                if (LaundryRemoteConfig.Current.proposalTextConfigs.TryGetValue(box.productIDContainer.productId, out var texts))
                    box.SetConfigs(texts);
            foreach (var handler in _handlers) handler.ResolveDependencies(this);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "Preparing the proposals");
        }
    }

    /// <summary>Proposes something by itself: now, after what shows already, or not at all if something was proposed not long ago.</summary>
    /// <param name="offerKey">Names what is offered.</param>
    /// <param name="triggerEventKey">What makes it open, for analytics.</param>
    public void AddToProposalQueue(string offerKey, string triggerEventKey)
    {
        if (!offerPrizeSettings.TryGetProductID(offerKey, out string? productID)) return;
        if (!IsBusy && Clock.GameTime < _lastProposalTime + _anyProposalPause) return;
        // What still waits for its moment makes way for the news, or all of it would come in a row.
        if (!IsShowingProposal && _queue.Count > 0 && _queue.Peek().TriggerEventKey != triggerEventKey) _queue.Clear();
        _queue.Enqueue(new(productID, triggerEventKey, IsForced: false));
        if (!IsShowingProposal) TryShowingNextInQueue();
    }

    /// <summary>Lets something come as soon as its turn is there, however lately it was proposed and whatever goes on. For testers.</summary>
    /// <inheritdoc cref="AddToProposalQueue"/>
    public void AddWithoutPause(string offerKey, string triggerEventKey)
    {
        if (!offerPrizeSettings.TryGetProductID(offerKey, out string? productID)) return;
        _lastShownTimes.Remove(productID);
        if (!ProcessShowRequest(productID)) Log.Info($"{offerKey} can't be proposed here and now, or is owned.");
        _queue.Enqueue(new(productID, triggerEventKey, IsForced: true));
        if (!IsShowingProposal) TryShowingNextInQueue();
    }

    /// <summary>Proposes at once what the player asks for. What shows already makes way, unless it is being bought.</summary>
    /// <inheritdoc cref="AddToProposalQueue"/>
    public void ForceShowingProposal(string offerKey, string triggerEventKey)
    {
        if (!offerPrizeSettings.TryGetProductID(offerKey, out string? productID)) return;
        _lastShownTimes.Remove(productID);
        if (!IsShowingProposal) RequestOpeningProposal(triggerEventKey, productID);
        else
        {
            _queue.EnqueueAtBeginning(new(productID, triggerEventKey, IsForced: true));
            ProposalPopup!.CloseProposal();
        }
    }

    public bool RequestOpeningProposal(string triggerEventKey, string productID)
    {
        if (!_proposalPopups.TryGetValue(productID, out var popup) || !ProcessShowRequest(productID)) return false;
        // Asked last, as from now on the product counts as shown.
        if (IsShownRecently(productID)) return false;
        ProposalPopup = popup;
        SetProduct(productID);
        popup.SetTriggerEventKey(triggerEventKey);
        if (!popup.OpenProposal()) return false;
        IsShowingProposal = true;
        popup.OnProposalAccepted += OnProposalAccepted;
        popup.OnProposalClosed += OnProposalClosed;
        var product = FindBox(productID)!.productIDContainer;
        AnalyticsManager.Instance.SendSplitEvent("proposal", product.eventID, triggerEventKey, "iap", "show");
        return true;
    }

    /// <summary>Whether a product may be proposed: the store can sell it, the player lacks it, and all its conditions hold.</summary>
    public override bool ProcessShowRequest(string productID)
    {
        if (FindBox(productID) is not { } box || !IAPManager.IsInitialized) return false;
        if (IsOwned(box.productIDContainer) || IAPManager.Instance.IsSoldOut(productID)) return false;
        try
        {
            return box.conditions.All(condition => condition.ProcessRequest());
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Asking whether {productID} may be proposed");
            return false;
        }
    }

    public override IProposalPopup SetProduct(string productID)
    {
        ProposalPopup!.SetProposal(FindBox(productID)!.productIDContainer);
        return ProposalPopup;
    }

    /// <summary>Whether a product was proposed not long ago. If not, it counts as shown from now on.</summary>
    public bool IsShownRecently(string productID)
    {
        if (_lastShownTimes.TryGetValue(productID, out double shown) && Clock.GameTime - shown < _sameProposalPause) return true;
        _lastShownTimes[productID] = Clock.GameTime;
        return false;
    }

    /// <summary>Opens the next proposal and drops those that may not open. One that nobody has asked for waits until it disturbs nobody.</summary>
    public void TryShowingNextInQueue()
    {
        while (_queue.Count > 0 && (_queue.Peek().IsForced || IsWelcome))
        {
            var next = _queue.Dequeue();
            if (!RequestOpeningProposal(next.TriggerEventKey, next.ProductID)) continue;
            _lastProposalTime = Clock.GameTime;
            return;
        }
    }

    protected override void OnFrame()
    {
        if (IsShowingProposal || _queue.Count == 0) return;
        TryShowingNextInQueue();
        CompleteIfDone();
    }

    /// <summary>Whether the player has a product already. The end of all ad breaks can be owned through many packs.</summary>
    static bool IsOwned(ProductIDContainer product) =>
        product.offerPrize is { IsOwned: true } || IAPManager.Instance.Owns(product.productId)
        || (product.containsNoAds && AdsManager.Instance.IsAdsOff);

    ProposePopupBox? FindBox(string productID) => proposePopUpSettings.TryGetProposePopupContainer(productID, out var box) ? box : null;

    IProposalPopup? FindPopup(ProposePopUpSettings.ProposalType type) => type switch
    {
        ProposePopUpSettings.ProposalType.Default => defaultPopup,
        ProposePopUpSettings.ProposalType.Pet => petProposalPopup,
        ProposePopUpSettings.ProposalType.Carwash => carwashMapBuyProposalPopup,
        _ => CarwashMiddlewarePopup,
    };

    void OnProposalAccepted(IProposalPopup popup)
    {
        _queue.Clear();
        OnPurchaseMade.Raise();
    }

    void OnProposalClosed(IProposalPopup popup)
    {
        Forget(popup);
        TryShowingNextInQueue();
        CompleteIfDone();
    }

    /// <summary>Lets whoever waits for the proposals go on, also when all that waited were refused.</summary>
    void CompleteIfDone()
    {
        if (!IsBusy) OnProposalsCompleted.Raise();
    }

    void Forget(IProposalPopup popup)
    {
        popup.OnProposalAccepted -= OnProposalAccepted;
        popup.OnProposalClosed -= OnProposalClosed;
        IsShowingProposal = false;
    }

    /// <summary>Drops all proposals when a scene is left: a window that goes with it would never say that it has closed.</summary>
    void OnSceneChangeStarted(SceneType left)
    {
        if (!IsBusy) return;
        _queue.Clear();
        if (IsShowingProposal)
        {
            Forget(ProposalPopup!);
            ProposalPopup!.CloseProposal();
        }
        OnProposalsCompleted.Raise();
    }

    readonly record struct Request(string ProductID, string TriggerEventKey, bool IsForced);
}
