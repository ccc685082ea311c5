using System.Globalization;

namespace _Game.Scripts;

/// <summary>
/// Pays for what the staff did while the player was away, in another business, with the program closed, its window minimised
/// or the computer asleep: remembers when he was last here, and offers the money when the laundry's scene starts, its window
/// comes back or the computer wakes up. Whatever he does with the offer, he gets at least the plain amount.
/// </summary>
public sealed class OfflineEarning : Component
{
    const int MinutesPerHour = 60, MaxCountedLevel = 3, MediumSum = 10, LargeSum = 50;

    /// <summary>
    /// Seconds from one record of the player's presence to the next. If the game dies, he counts as away for so long at most while he was here.
    /// </summary>
    const float PresenceRecordPause = 60;

    public RewardPopupZone rewardPopupZone = null!;
    public UiText badgeText = null!;

    /// <summary>Minutes: the shortest absence that pays, and the longest that counts.</summary>
    public int minMinutes = 60, maxMinutes = 600;

    /// <summary>
    /// Money on offer that isn't paid yet. Until it is, the player counts as away, so that nothing is lost if the game dies meanwhile.
    /// </summary>
    int _totalMoney;

    /// <summary>
    /// The moment up to which the offer pays, less the game time until then. As long as the game goes on behind the offer the staff earns by itself;
    /// should the computer sleep meanwhile, the player counts as away again.
    /// </summary>
    DateTime _offerDate;

    UIFloater _uiFloater = null!;

    /// <summary>How many icons fly; larger sums let several times as many fly.</summary>
    int _usualIconCount;

    static int Multiplier => LaundryRemoteConfig.Current.onboardingRewardMultiplier;

    /// <summary>What the laundry, as it is now, pays for so many minutes without the player: for whole hours, and for one at least.</summary>
    public static int GetPay(int minutes)
    {
        int level = Math.Clamp(PersistManager.Instance.GameLevel, 1, MaxCountedLevel);
        return Math.Max(1, minutes / MinutesPerHour) * LaundryRemoteConfig.Current.rewardMoneyPerHour * level;
    }

    public static void SaveQuitDate() => SaveQuitDate(Clock.Now);

    /// <summary>Offers money for the time that the player was away, unless he has an offer already or wouldn't see it.</summary>
    public void LoadQuitDate()
    {
        if (_totalMoney > 0 || App.IsMinimised || Ui.HasWindow) return;
        _totalMoney = CountOwed();
        _offerDate = Clock.Now.AddSeconds(-Clock.GameTime);
        if (_totalMoney == 0) return;
        rewardPopupZone.SetDetailText(Currency.Write(_totalMoney));
        rewardPopupZone.SetRewardedButtonText(Currency.Write(_totalMoney * Multiplier));
        badgeText.Text = $"x{Multiplier}";
        rewardPopupZone.popup.Show();
    }

    /// <summary>Pays several times the plain amount, as the player has done something for it.</summary>
    public void GetReward()
    {
        _totalMoney *= Multiplier;
        if (_totalMoney >= LargeSum) StartFloater(iconCountScale: 3);
        else if (_totalMoney >= MediumSum) StartFloater(iconCountScale: 2);
        else StartFloater();
    }

    public void ClaimButtonClick()
    {
        rewardPopupZone.SendEvent(success: true, CostType.Rewarded, EventOutcome.Buy);
        rewardPopupZone.popup.Hide();
        StartFloater();
    }

    public void CloseButtonClick() => StartFloater();

    protected override void OnEnable()
    {
        FocusManager.onApplicationUnfocused += RecordPresence;
        App.OnMinimisedChanged += OfferAtReturn;
        App.OnQuit += PayAtOnce;
        StartRoutine(KeepRecordingPresence());
    }

    protected override void OnDisable()
    {
        FocusManager.onApplicationUnfocused -= RecordPresence;
        App.OnMinimisedChanged -= OfferAtReturn;
        App.OnQuit -= PayAtOnce;
        RecordPresence();
        PayAtOnce();
    }

    protected override void OnStart()
    {
        _uiFloater = Find<UIFloater>()!;
        _usualIconCount = _uiFloater.creatingObjectPerItem;
        LoadQuitDate();
    }

    /// <summary>Lets the money fly to its counter. What the icons can't share evenly is paid at once.</summary>
    void StartFloater(int iconCountScale = 1)
    {
        int iconCount = Math.Max(1, _usualIconCount * iconCountScale);
        _uiFloater.creatingObjectPerItem = iconCount;
        _uiFloater.earningValue = _totalMoney / iconCount;
        _uiFloater.delayPerObject = 1f / iconCount;
        _uiFloater.SendItem();
        _totalMoney %= iconCount;
        PayAtOnce();
        SavePaidDate();
    }

    IEnumerator KeepRecordingPresence()
    {
        var pause = Wait.RealSeconds(PresenceRecordPause);
        while (true)
        {
            yield return pause;
            while (CountOwed() > 0 && !QuietMoment.IsNowForNewcomers) yield return null;
            LoadQuitDate();
            RecordPresence();
        }
    }

    /// <summary>
    /// Records that the player is here, unless he is still to be paid for the time since the last record: then the computer has just slept.
    /// Behind a minimised window the laundry stands still, until somebody comes back or closes it from outside.
    /// </summary>
    void RecordPresence()
    {
        if (_totalMoney == 0 && !App.IsMinimised && CountOwed() == 0) SaveQuitDate();
    }

    void OfferAtReturn(bool isMinimised) => LoadQuitDate();

    /// <summary>The pay for the time since the player's presence was last recorded; 0 if that was a short one.</summary>
    int CountOwed()
    {
        if (!long.TryParse(PersistManager.Instance.QuitDate, CultureInfo.InvariantCulture, out long saved)) return 0;
        var timeAway = Clock.Now.ToUniversalTime() - DateTime.FromBinary(saved).ToUniversalTime(); // an hour that summer time skips didn't pass
        int minutes = (int)Math.Min(timeAway.TotalMinutes, maxMinutes);
        return minutes < minMinutes ? 0 : Math.Max(0, GetPay(minutes));
    }

    void PayAtOnce()
    {
        if (_totalMoney == 0) return;
        IdleInventory.EarnMoney(_totalMoney);
        _totalMoney = 0;
        SavePaidDate();
    }

    void SavePaidDate() => SaveQuitDate(_offerDate.AddSeconds(Clock.GameTime));

    static void SaveQuitDate(DateTime date) => PersistManager.Instance.QuitDate = date.ToBinary().ToString(CultureInfo.InvariantCulture);
}
