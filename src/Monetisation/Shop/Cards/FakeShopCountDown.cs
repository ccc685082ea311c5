namespace _Game.Scripts;

/// <summary>
/// The time that an offer is said to last: a few hours, and a few hours again after that. Sits on a card; no offer of this shop uses it.
/// </summary>
public sealed class FakeShopCountDown : Component
{
    const int MinHours = 2, MaxHours = 8;

    public IAPBundleOffer bundleOffer = null!;
    public UiText text = null!;

    static readonly Wait RefreshWait = Wait.Seconds(0.5f);

    DateTime _currentEndTime;
    Routine? _timer;

    static IapController Shared => IapController.Instance;

    public void ChangeText(string shown) => text.Text = shown;

    /// <summary>Lets the countdown go on where it was, also in an earlier run.</summary>
    protected override void OnEnable()
    {
        if (!Shared.data.countDowns.TryGetValue(bundleOffer.offerKey, out _currentEndTime)) Renew();
        _timer = StartRoutine(CountDown());
    }

    protected override void OnDisable()
    {
        StopRoutine(_timer);
        if (!Shared) return;
        Shared.data.countDowns[bundleOffer.offerKey] = _currentEndTime;
        Shared.SaveData();
    }

    void Renew() => _currentEndTime = Clock.Now.AddHours(GameRandom.Int(MinHours, MaxHours + 1));

    IEnumerator CountDown()
    {
        while (true)
        {
            if (SavedWait.GetTimeLeft(_currentEndTime, TimeSpan.FromHours(MaxHours)) == TimeSpan.Zero) Renew();
            var left = _currentEndTime - Clock.Now;
            ChangeText($"{left.Hours}h {left.Minutes}m");
            yield return RefreshWait;
        }
    }
}
