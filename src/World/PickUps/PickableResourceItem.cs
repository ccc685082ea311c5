namespace _Game.Scripts;

/// <summary>
/// Money that lies about. A <see cref="ResourceItemPicker"/> attracts it, and it pays when it arrives, or at once if it can't arrive any more. Comes
/// from the pool and goes back there.
/// </summary>
public sealed class PickableResourceItem : Component, ICollectible
{
    const float ChestHeight = 0.8f, SettleSeconds = 0.1f, TurnDurationScale = 1.5f;

    public Currency currency = null!;

    /// <summary>The money is worth <see cref="earnValue"/> instead of what the configuration says.</summary>
    public bool useCustomValue;
    public int earnValue;

    /// <summary>Raised when somebody has attracted the money. Whoever listens is forgotten then, as the piece is used again.</summary>
    public event Action? onItemPicked;

    /// <summary>Raised when the money has arrived and is about to pay. Whoever listens is forgotten then, too.</summary>
    public event Action<PickableResourceItem>? onItemCollected;

    /// <summary>What it is worth, on its way since somebody has attracted it.</summary>
    Payout? _payout;

    int Value => useCustomValue ? earnValue : LaundryRemoteConfig.Current.sceneSelectionMoneyValue;

    public bool CanTrack { get; set; }
    public bool CanCollect { get; set; }

    public void StartTracking(SceneObject target, float seconds, float jumpPower)
    {
        if (!CanTrack) return;
        CanTrack = false;
        CanCollect = true;
        _payout = new(Value, currency, hasBonus: false);
        PTween.DoGlobalJump(Object, target, seconds, jumpPower, ChestHeight, GetCollected);
        onItemPicked.Raise();
        onItemPicked = null;
    }

    public void GetCollected()
    {
        if (!CanCollect) return;
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
        onItemCollected.Raise(this);
        onItemCollected = null;
        Pay();
        Pool.Return(this);
    }

    /// <summary>Throws the money out to a place beside its parent. It can be picked up soon after it has landed.</summary>
    public void Jump(Vector3 targetPos, float jumpPower, float seconds)
    {
        this.LocalJumpTo(targetPos, jumpPower, seconds).Ease(Ease.Linear);
        this.ScaleTo(1, seconds);
        this.LocalRotateTo(Vector3.Zero, seconds * TurnDurationScale).Ease(Ease.OutQuad).OnComplete(OnLanded);
    }

    protected override void OnDisable() => Pay();

    void OnLanded() => StartRoutine(MakeTrackable());

    IEnumerator MakeTrackable()
    {
        yield return Wait.Seconds(SettleSeconds);
        CanTrack = true;
    }

    void Pay()
    {
        if (!CanCollect) return;
        CanCollect = false;
        _payout?.PayRest();
    }
}
