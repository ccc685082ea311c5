namespace _Game.Scripts;

/// <summary>How many of an offer are said to be sold: a few less every time it is shown. Sits on a card; no offer of this shop uses it.</summary>
public sealed class SoldCountController : Component
{
    const int MinSoldAtFirst = 80, MaxSoldAtFirst = 99, MaxDecrease = 4;

    public IAPBundleOffer bundleOffer = null!;
    public UiText text = null!;

    int _soldCount;

    static IapController Shared => IapController.Instance;

    /// <summary>Lowers the number that is shown, but never below 1.</summary>
    public void DecreaseSoldCount()
    {
        _soldCount = Math.Max(1, _soldCount - GameRandom.Int(0, MaxDecrease + 1));
        ChangeText();
        Shared.data.soldCount[bundleOffer.offerKey] = _soldCount;
        Shared.SaveData();
    }

    public void ChangeText() => text.Text = $"{_soldCount}/100\nSOLD";

    protected override void OnEnable()
    {
        if (!Shared.data.soldCount.TryGetValue(bundleOffer.offerKey, out _soldCount))
            _soldCount = GameRandom.Int(MinSoldAtFirst, MaxSoldAtFirst + 1);
        DecreaseSoldCount();
    }
}
