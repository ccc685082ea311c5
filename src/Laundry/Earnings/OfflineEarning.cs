using System.Globalization;

namespace _Game.Scripts;

/// <summary>
/// Pays for the time that the player was away: notes when he turns away or leaves the laundry, and offers the money when its scene starts.
/// Whatever he does with the offer, he gets at least the plain amount.
/// </summary>
public sealed class OfflineEarning : Component
{
    const int MinutesPerHour = 60, HighestFactor = 3, Some = 10, Much = 50;

    public RewardPopupZone rewardPopupZone = null!;
    public UiText badgeText = null!;

    /// <summary>The shortest absence that pays, and the longest that counts.</summary>
    public int minMinutes = 60, maxMinutes = 600;

    /// <summary>On offer and not paid yet. Until it is, the player counts as away, so that nothing is lost if the game dies meanwhile.</summary>
    int _totalMoney;

    UIFloater _uiFloater = null!;

    static int Multiplier => GameManager.configs.onboardingRewardMultiplier;

    public static void SaveQuitDate() => PersistManager.Instance.QuitDate = Clock.Now.ToBinary().ToString(CultureInfo.InvariantCulture);

    public void LoadQuitDate()
    {
        if (!long.TryParse(PersistManager.Instance.QuitDate, CultureInfo.InvariantCulture, out long saved)) return;
        double minutes = (Clock.Now - DateTime.FromBinary(saved)).TotalMinutes;
        if (minutes < minMinutes) return;
        int hours = Math.Max(1, (int)Math.Min(minutes, maxMinutes) / MinutesPerHour);
        _totalMoney = hours * GameManager.configs.rewardMoneyPerHour * Math.Clamp(PersistManager.Instance.GameLevel, 1, HighestFactor);
        rewardPopupZone.SetDetailText($"${_totalMoney}");
        rewardPopupZone.SetRewardedButtonText($"${_totalMoney * Multiplier}");
        badgeText.Text = $"x{Multiplier}";
        rewardPopupZone.popup.Show();
    }

    /// <summary>The player has done something for more of it.</summary>
    public void GetReward()
    {
        _totalMoney *= Multiplier;
        _uiFloater.creatingObjectPerItem *= _totalMoney >= Much ? 3 : _totalMoney >= Some ? 2 : 1;
        StartFloater();
    }

    public void ClaimButtonClick()
    {
        rewardPopupZone.SendEvent(true, CostType.Rewarded, EventOutcome.Buy);
        rewardPopupZone.popup.Hide();
        StartFloater();
    }

    public void CloseButtonClick() => StartFloater();

    protected override void OnStart()
    {
        _uiFloater = Find<UIFloater>()!;
        LoadQuitDate();
    }

    protected override void OnEnable()
    {
        FocusManager.onApplicationUnfocused += OnUnfocused;
        App.OnQuit += PayAtOnce;
    }

    protected override void OnDisable()
    {
        FocusManager.onApplicationUnfocused -= OnUnfocused;
        App.OnQuit -= PayAtOnce;
        if (PersistManager.Instance) SaveQuitDate();
        PayAtOnce();
    }

    /// <summary>What the icons can't share evenly is paid at once.</summary>
    public void StartFloater()
    {
        int icons = Math.Max(1, _uiFloater.creatingObjectPerItem);
        _uiFloater.earningValue = _totalMoney / icons;
        _uiFloater.delayPerObject = 1f / icons;
        _uiFloater.SendItem();
        _totalMoney %= icons;
        PayAtOnce();
        SaveQuitDate();
    }

    void OnUnfocused()
    {
        if (_totalMoney == 0) SaveQuitDate();
    }

    void PayAtOnce()
    {
        if (_totalMoney == 0 || !IdleInventory.Instance) return;
        IdleInventory.EarnMoney(_totalMoney);
        _totalMoney = 0;
        SaveQuitDate();
    }
}
