namespace _Game.Scripts;

/// <summary>Proposes something before and after every so many ad breaks. The break waits until what comes before it is closed.</summary>
public sealed class InterstitialProposalHandler : IProposalHandler
{
    LaundryPurchaseProposer _proposer = null!;

    /// <summary>What is proposed around ad breaks. They also ask where nothing is proposed at all and this is never resolved.</summary>
    InterstitialProposalConfigs _configs = new() { isActive = false };

    bool _hasMadePurchase;

    /// <summary>Raised when the proposals before an ad break are over: true if something was bought meanwhile.</summary>
    event Action<bool>? onPriorProposalsOver;

    public void ResolveDependencies(LaundryPurchaseProposer proposer)
    {
        _proposer = proposer;
        _configs = LaundryRemoteConfig.Current.interstitialProposalConfigs;
        if (_configs.postProposals.Count > 0)
        {
            proposer.interPopupController.Popup.onDidHide += ShowPostInterstitialProposals;
            MenuManager.Instance.ClaimPopup.onDidHide += ShowPostInterstitialProposals;
        }
        proposer.OnPurchaseMade += () => _hasMadePurchase = true;
    }

    /// <summary>
    /// Shows the proposals before an ad break and calls back once, at once if nothing opens. False if there are no such proposals at all.
    /// </summary>
    public bool ShowProposalsPrior(Action<bool> callback)
    {
        if (!_configs.isActive)
        {
            callback(false);
            return false;
        }
        bool mustWait = _proposer.IsShowingProposal;
        if (!_proposer.IsBusy && PersistManager.Instance.CanShowInter && _configs.prioProposals.Count > 0 && IsDue(comingBreaks: 1))
        {
            _proposer.Request(_configs.prioProposals, IAPTriggerEventKeys.PreInter);
            // The break waits for these, but not for what was waiting for its own moment before.
            mustWait = _proposer.IsBusy;
        }
        if (!mustWait)
        {
            callback(false);
            return true;
        }
        onPriorProposalsOver += callback;
        _hasMadePurchase = false;
        _proposer.OnProposalsCompleted -= OnProposalsCompleted;
        _proposer.OnProposalsCompleted += OnProposalsCompleted;
        return true;
    }

    public void ShowPostInterstitialProposals()
    {
        if (_configs.isActive && IsDue(comingBreaks: 0)) _proposer.Request(_configs.postProposals, IAPTriggerEventKeys.PostInter);
    }

    void OnProposalsCompleted()
    {
        _proposer.OnProposalsCompleted -= OnProposalsCompleted;
        var waiting = onPriorProposalsOver;
        onPriorProposalsOver = null;
        waiting.Raise(_hasMadePurchase);
    }

    /// <param name="comingBreaks">Number of ad breaks that are about to be shown.</param>
    bool IsDue(int comingBreaks) => Recurrence.Matches(
        _proposer.activityTracker.InterstitialGrantAmount + comingBreaks, _configs.interstitialThreshold, _configs.repetitionCycle);
}
