namespace _Game.Scripts;

/// <summary>How many of an offer are said to be sold: a few less every time it is shown. Sits on a card; no offer of this shop uses it.</summary>
public sealed class SoldCountController : Component
{
    const int First = 80, Last = 99, MostLess = 4;

    public IAPBundleOffer bundleOffer = null!;
    public UiText text = null!;

    int _currentSoldOut;

    static IapController Shared => IapController.Instance;

    /// <summary>Lowers the number that is shown, but never below 1.</summary>
    public void DecreaseSoldCount()
    {
        _currentSoldOut = Math.Max(1, _currentSoldOut - GameRandom.Int(0, MostLess + 1));
        ChangeText();
        Shared.data.soldCount[bundleOffer.offerKey] = _currentSoldOut;
        Shared.SaveData();
    }

    public void ChangeText() => text.Text = $"{_currentSoldOut}/100\nSOLD";

    protected override void OnEnable()
    {
        if (!Shared.data.soldCount.TryGetValue(bundleOffer.offerKey, out _currentSoldOut)) _currentSoldOut = GameRandom.Int(First, Last + 1);
        DecreaseSoldCount();
    }
}
