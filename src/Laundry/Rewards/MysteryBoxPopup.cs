using PlovikStudio.Ads.InterstitialSystem;

namespace _Game.Scripts;

/// <summary>The colour of prizes of one quality.</summary>
public sealed record QualityLevelProp(QualityLevel qualityLevel, Rgba color);

/// <summary>
/// A strip of prizes that runs idly until the player spins it; the one in the middle at the end is won. Sits on the contents of its popup, so
/// it is on as long as the popup shows. Opened once the box is paid for.
/// </summary>
public sealed class MysteryBoxPopup : Component
{
    const float FirstStepDelay = 0.7f, RaceSeconds = 2, RaceStepSeconds = 0.05f, PanelSeconds = 0.2f, WinPause = 1;
    /// <summary>Seconds of each step of a strip that is hurried to its end.</summary>
    const float HurriedStepSeconds = 0.08f;

    const float PanelOpacity = 0.8f, UsualOpacity = 0.5f;

    /// <summary>Seconds from the claim until the box closes: what flies to a counter is seen to leave first.</summary>
    const float FlyingPrizePause = 1.5f, UsualClosePause = 0.1f;

    /// <summary>How much larger the card in the middle is, as a share of its size.</summary>
    const float GrowthShare = 0.14f;

    /// <summary>How many spins of a new player end with a prize that he will like.</summary>
    const int LuckySpinCount = 2;

    const int MaxRedraws = 6;

    /// <summary>What is in a box if no prize is configured: what it has cost, as nobody can leave it without one.</summary>
    static readonly MysteryRewardItem TicketBack = new() { RewardType = RewardType.Ticket, Value = 1 };

    /// <summary>How far from the middle of their places the cards may come to rest, in units of the interface.</summary>
    const int MaxRestOffset = 35;

    public List<QualityLevelProp> qualityLevelPropsList = [];

    /// <summary>The places of the strip from left to right; one of them is <see cref="middleReward"/>.</summary>
    public List<MysteryRewardUIContainer> mysteryRewardUiContainers = [];

    public MysteryRewardUIContainer middleReward = null!;
    public Popup popUp = null!;

    /// <summary>The zone where the box was paid for.</summary>
    public RewardPopupZone rewardPopupZone = null!;

    /// <summary>Parts of the popup that are shown during a spin.</summary>
    public List<SceneObject> activityIndics = [];

    public Ease ease = Ease.Linear;

    /// <summary>Seconds over which the strip slows down, those of one step, and those of the last step.</summary>
    public float spinDuration = 5, singleSpinDuration = 1, singleSpinEndValue = 3;

    /// <summary>Seconds of a step from which on a new player only sees prizes that he will like.</summary>
    public float cheatDuration = 1.5f;

    public MysteryBox? mysteryBox;
    public MysteryClaimPanel claimPopup = null!;

    /// <summary>The player, who stands still and unnoticed while the popup is open.</summary>
    public PlayerCharacter player = null!;

    readonly Dictionary<QualityLevel, Rgba> _coloursByQuality = [];
    float _usualSpinSeconds;
    bool _isSpinning;

    /// <summary>Steps until the prize lies in the middle, once the player has hurried the strip; null while it takes its time.</summary>
    int? _hurriedStepsLeft;

    MysteryRewardItem? _lastPrize;
    Tween _slowing;

    /// <summary>Called by the spin button. Nothing happens during a spin.</summary>
    /// <param name="startsStep">Whether to start a first step, too: needed if the strip stands still.</param>
    public void SpinSlowly(bool startsStep)
    {
        if (_isSpinning) return;
        if (mysteryBox) mysteryBox.SetWorldObjects(false);
        popUp.closeLock = true;
        _isSpinning = true;
        _hurriedStepsLeft = null;
        ShowActivity(true);
        singleSpinDuration = RaceStepSeconds;
        float end = singleSpinEndValue + 0.01f; // a little beyond, as only a step that has reached the value is the last
        _slowing = Tween.To(this, static it => it.singleSpinDuration, static (it, value) => it.singleSpinDuration = value, end, spinDuration)
            .Delay(RaceSeconds).Ease(ease).InRealTime();
        if (startsStep) SpinAll();
    }

    /// <summary>Ends a spin at once: the last few steps run so fast that they are hardly seen. Called when the player clicks during a spin.</summary>
    public void Hurry()
    {
        if (!_isSpinning || _hurriedStepsLeft is not null) return;
        _slowing.Kill();
        singleSpinDuration = singleSpinEndValue;
        _hurriedStepsLeft = mysteryRewardUiContainers.IndexOf(middleReward);
        // The card whose arrival begins the next step is the last.
        foreach (var card in mysteryRewardUiContainers.ConvertAll(static place => place.mysteryRewardUI)) card.Arrive();
    }

    /// <summary>Makes one step: every card moves on by a place, and the last one comes in again at the left with a new prize.</summary>
    public void SpinAll()
    {
        PlayHaptic(HapticType.LightImpact);
        SoundManager.Instance.PlaySound(SoundType.Tick);
        bool isLast = _hurriedStepsLeft is { } left ? left == 1 : singleSpinDuration >= singleSpinEndValue;
        float stepSeconds = _hurriedStepsLeft is null ? singleSpinDuration : HurriedStepSeconds;
        _hurriedStepsLeft--;
        var item = PickPrize(out var quality);
        _lastPrize = item;
        var restOffset = isLast ? new Vector2(GameRandom.Cosmetic.Int(-MaxRestOffset, MaxRestOffset), 0) : Vector2.Zero;

        var places = mysteryRewardUiContainers;
        var card = places[0].mysteryRewardUI;
        card.Object.Active = true;
        card.SetProps(_coloursByQuality[quality], item);
        // The card that begins the next step sets out last: then all have arrived by that time.
        for (int i = 1; i < places.Count; i++)
        {
            var next = places[i].mysteryRewardUI;
            Action? onArrived = null;
            if (i == places.Count - 1) onArrived = isLast ? GainReward : SpinAll;
            card.Spin(places[i], stepSeconds, restOffset, onArrived);
            card = next;
        }
        card.Object.Active = false;
        card.Spin(places[0], 0, Vector2.Zero, withoutAnimation: true);
    }

    public void GainReward()
    {
        PlayHaptic(HapticType.HeavyImpact);
        SoundManager.Instance.PlaySound(SoundType.EarnReward);
        PersistManager.Instance.MysteryBoxCheatCount++;
        CoroutineExecuter.InvokeDelayed(this, WinPause, () => SetEnableClaimPanel(true));
    }

    public void OnClaimButtonTapped()
    {
        claimPopup.SetButtons(false);
        PersistManager.Instance.IsMysteryBoxPaid = false;
        ClaimReward();
        StartRoutine(CloseBox());
    }

    public void OnTryAgainButtonTapped()
    {
        claimPopup.SetButtons(false);
        AdsManager.Instance.DisplayOfferedAd(isWatched =>
        {
            if (!this) return;
            claimPopup.SetButtons(true);
            if (!isWatched) return;
            PlayHaptic(HapticType.Success);
            _isSpinning = false;
            SetEnableClaimPanel(false);
            rewardPopupZone.SendEvent(success: true, CostType.Rewarded, EventOutcome.ReBuy);
        });
    }

    /// <summary>Shows what was won in place of the strip, or brings the strip back and spins again.</summary>
    public void SetEnableClaimPanel(bool isShown)
    {
        if (isShown) claimPopup.Show(middleReward.mysteryRewardUI);
        else claimPopup.SetButtons(true);
        popUp.overlay.Object.SetSiblingIndex(isShown ? 1 : 0);
        popUp.TweenAlpha(isShown ? PanelOpacity : UsualOpacity, PanelSeconds);
        Scale(claimPopup.Object, isShown ? 1 : 0, isShown).OnComplete(() =>
        {
            if (isShown) return;
            claimPopup.Object.Active = false;
            SpinSlowly(startsStep: true);
        });
        Scale(Object, isShown ? 0 : 1, !isShown);
    }

    public void ClaimReward()
    {
        SoundManager.Instance.PlaySound(SoundType.EarnReward);
        PlayHaptic(HapticType.Success);
        IapController.Instance.ClaimReward(middleReward.mysteryRewardUI.currentMysteryRewardItem, claimPopup.icon.Object.Position);
    }

    public IEnumerator CloseBox()
    {
        bool isFlying = IsRewardCurrency(middleReward.mysteryRewardUI.currentMysteryRewardItem.RewardType);
        yield return Wait.Seconds(isFlying ? FlyingPrizePause : UsualClosePause);
        claimPopup.Object.Active = false;
        popUp.closeLock = false;
        popUp.Hide();
    }

    public static bool IsRewardCurrency(RewardType type) => type is RewardType.Money or RewardType.Diamond or RewardType.Ticket or RewardType.Bundle;

    /// <param name="quality">Quality of the prize.</param>
    /// <param name="hasEqualChances">Whether every quality is as likely as the others; otherwise the configured chances count.</param>
    public static MysteryRewardItem GetRandomMysteryRewardItem(out QualityLevel quality, bool hasEqualChances) =>
        hasEqualChances ? DrawEvenly(out quality) : DrawByChance(out quality);

    /// <summary>Draws a prize that a new player will like.</summary>
    public static MysteryRewardItem GetCheatedMysteryRewardItem(out QualityLevel quality)
    {
        quality = GameRandom.Int(0, 2) == 0 ? QualityLevel.Good : QualityLevel.Best;
        var prizes = LaundryRemoteConfig.Current.cheatedMysteryItems;
        var item = prizes.RandomElement();
        return IsUsable(item) ? item : prizes.Find(IsUsable) ?? item;
    }

    protected override void OnCreate()
    {
        foreach (var (quality, color) in qualityLevelPropsList) _coloursByQuality.Add(quality, color);
        _usualSpinSeconds = singleSpinDuration;
    }

    protected override void OnEnable()
    {
        player.SetColliderEnabled(false);
        if (mysteryBox) mysteryBox.SetWorldObjects(true);
        InterstitialHandler.ActivityHandler.SetDisabled(InstanceId);
        ShowActivity(false);
        ResetSpin();
        PersistManager.Instance.IsMysteryBoxPaid = true;
        CoroutineExecuter.InvokeDelayed(this, FirstStepDelay, SpinAll);
    }

    protected override void OnDisable()
    {
        _slowing.Kill();
        if (mysteryBox) mysteryBox.SetWorldObjects(true);
        player.SetColliderEnabled(true);
        InterstitialHandler.ActivityHandler.SetEnabled(InstanceId);
        popUp.closeLock = false;
        _isSpinning = false;
        ShowActivity(false);
    }

    protected override void OnLateFrame()
    {
        var places = mysteryRewardUiContainers;
        float middle = middleReward.Rect.AnchoredPosition.X, spacing = places[1].Rect.AnchoredPosition.X - places[0].Rect.AnchoredPosition.X;
        foreach (var slot in places)
        {
            var card = slot.mysteryRewardUI.Rect;
            float away = MathF.Abs(slot.Rect.AnchoredPosition.X + card.AnchoredPosition.X - middle) / spacing;
            card.Scale = new(1 - GrowthShare * MathF.Min(1, away));
        }
    }

    /// <summary>Draws a prize by the chances that the configuration gives to each quality.</summary>
    static MysteryRewardItem DrawByChance(out QualityLevel quality)
    {
        var prizes = LaundryRemoteConfig.Current.mysteryRewardItems;
        var chances = LaundryRemoteConfig.Current.rewardQualityLevelChances;
        float roll = GameRandom.Float(0, 100);
        float[] limits = [.. chances.Keys.Order()];
        for (int i = 0; i < limits.Length; i++)
        {
            if (roll >= limits[i] && i < limits.Length - 1) continue;
            quality = chances[limits[i]];
            if (!prizes.TryGetValue(quality, out var list) || list.Count == 0) continue;
            var item = list.RandomElement();
            if (IsUsable(item)) return item;
        }
        return DrawEvenly(out quality);
    }

    static MysteryRewardItem DrawEvenly(out QualityLevel quality)
    {
        var qualities = LaundryRemoteConfig.Current.mysteryRewardItems.Where(static entry => entry.Value.Count > 0).ToList();
        (quality, var prizes) = qualities.Count > 0 ? qualities.RandomElement() : new(QualityLevel.Low, [TicketBack]);
        return prizes.RandomElement();
    }

    void ResetSpin()
    {
        singleSpinDuration = _usualSpinSeconds;
        popUp.overlay.Object.SetSiblingIndex(0);
        claimPopup.Object.Active = false;
        foreach (var slot in mysteryRewardUiContainers)
        {
            var card = slot.mysteryRewardUI;
            card.Object.Active = true;
            card.Rect.AnchoredPosition = Vector2.Zero;
            var item = GetRandomMysteryRewardItem(out var quality, hasEqualChances: true);
            card.SetProps(_coloursByQuality[quality], item);
        }
    }

    /// <summary>Draws the next prize: not the same as the last one, if that can be avoided.</summary>
    MysteryRewardItem PickPrize(out QualityLevel quality)
    {
        var item = GetRandomMysteryRewardItem(out quality, !_isSpinning);
        for (int i = 0; i < MaxRedraws && item == _lastPrize; i++) item = GetRandomMysteryRewardItem(out quality, !_isSpinning);
        bool isLucky = _isSpinning && singleSpinDuration >= cheatDuration && PersistManager.Instance.MysteryBoxCheatCount < LuckySpinCount;
        return isLucky && LaundryRemoteConfig.Current.cheatedMysteryItems.Count > 0 ? GetCheatedMysteryRewardItem(out quality) : item;
    }

    void ShowActivity(bool isShown)
    {
        foreach (var part in activityIndics) part.Active = isShown;
    }

    /// <summary>Whether the player has something of a prize: whoever rides already, be it by his costume, has nothing of another ride.</summary>
    static bool IsUsable(MysteryRewardItem item)
    {
        bool isRide = item.RewardType is RewardType.Hoverboard or RewardType.Broom or RewardType.FlyingCarpet;
        return !isRide || !(GameManager.Instance.IsLaundryPlayerOnRideable || PersistManager.Instance.PlayerOnInfiniteRideable);
    }

    static Tween Scale(SceneObject panel, float size, bool isGrowing)
    {
        Tweens.Kill(panel);
        return panel.ScaleTo(size, PanelSeconds).Ease(isGrowing ? Ease.OutBack : Ease.InBack).InRealTime();
    }

    static void PlayHaptic(HapticType strength) => FeedbackManager.Instance.GenerateHaptic(strength);
}
