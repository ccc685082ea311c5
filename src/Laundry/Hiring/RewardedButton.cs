namespace _Game.Scripts;

/// <summary>A button that hires one worker for a rewarded ad and leaves when its bar is empty. Shown by <see cref="RewardedButtons"/>.</summary>
public sealed class RewardedButton : Component
{
    const float PopSeconds = 0.35f;

    /// <summary>What the wallet knows about the kind of worker on offer.</summary>
    public WorkerShopItem shopItem { get; private set; } = null!;

    public RoomType roomType;
    public CharacterItem characterItem = null!;

    /// <summary>The button as a whole, which grows when it comes and shrinks when it goes.</summary>
    public SceneObject buttonObj = null!;

    public UiImage fillImage = null!;
    public UiButton button = null!;

    /// <summary>Raised when the next button may be offered.</summary>
    public readonly WiredEvent onClose = new();

    float _fillSeconds;
    bool _isShown;
    Tween _fill;

    public void ActivateButtonAnim()
    {
        SetActivateButton(true);
        SetAnimBool(true);
    }

    /// <summary>Shows or hides the button, if that is a change.</summary>
    public void SetAnimBool(bool isActive)
    {
        if (_isShown == isActive) return;
        _isShown = isActive;
        Tweens.Kill(buttonObj);
        if (isActive)
        {
            buttonObj.ScaleTo(1, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
            MakeFill();
        }
        else buttonObj.ScaleTo(0, PopSeconds).Ease(Ease.InBack).OnComplete(DeactivateButtonAnim);
    }

    /// <summary>
    /// Runs down the bar: the time in which the offer can be taken. It runs on if the button goes early, as the next one is offered after that.
    /// </summary>
    public void MakeFill()
    {
        fillImage.FillShare = 1;
        _fill.Kill();
        _fill = fillImage.FillTo(0, _fillSeconds).Ease(Ease.Linear).OnComplete(Leave);
    }

    public void DeactivateButtonAnim() => SetActivateButton(false);

    public void SetActivateButton(bool isActive) => buttonObj.Active = button.IsInteractable = isActive;

    public void OnButtonClicked() => AdsManager.Instance.DisplayOfferedAd(isWatched =>
    {
        if (!this) return;
        if (isWatched)
        {
            FeedbackManager.Instance.GenerateHaptic(HapticType.Success);
            OnRewardCompleted();
        }
        SendEvent(isWatched, CostType.Rewarded);
    });

    public void OnRewardCompleted()
    {
        _fill.Kill();
        Leave();
        if (shopItem.IsMax)
        {
            Log.Info($"Nobody more can be hired as {characterItem.id}.");
            return;
        }
        IdleInventory.GetNewCharacter(characterItem);
        HireCoolDowns.Start(characterItem.id, shopItem.boughtCount);
        LaundryManager.RaiseWorkerBought(characterItem.id);
    }

    public void SendEvent(bool isSuccessful, CostType costType)
    {
        if (!isSuccessful) return;
        string category = SceneController.Instance.SceneEventCategory;
        AnalyticsManager.Instance.SendEvent(category, characterItem.id, "offer", costType, shopItem.boughtCount);
    }

    /// <summary>Called when a worker was hired in another way. Hides the button if he is of its kind.</summary>
    public void OnWorkerBought(string id)
    {
        if (id == characterItem.id) SetAnimBool(false);
    }

    protected override void OnCreate()
    {
        _fillSeconds = LaundryRemoteConfig.Current.workerButtonRevealDuration;
        shopItem = IdleInventory.GetCharacterShopItem(characterItem)!;
        SetActivateButton(false);
    }

    protected override void OnEnable() => LaundryManager.onWorkerBought += OnWorkerBought;

    protected override void OnDisable() => LaundryManager.onWorkerBought -= OnWorkerBought;

    void Leave()
    {
        onClose.Raise();
        SetAnimBool(false);
    }
}
