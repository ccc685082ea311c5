namespace Quenvar.World;

/// <summary>
/// Lets a sign on the floor tell whether one can pay there: it pulses in green once a second if so, is pale green if there is money for
/// a part, grey if not, and fills in a golden frame for whoever stands there. Looks at the wallet a few times a second.
/// </summary>
public sealed class PriceSign : Component
{
    const float CheckPause = 0.25f;

    /// <summary>Counts how long somebody stands at the sign.</summary>
    public Zone zone = null!;

    public ZoneSignParts sign = null!;

    /// <summary>What can be bought here. The sign shows the price of the cheapest.</summary>
    public List<IForSale> offers = [];

    /// <summary>The zone writes the price on the sign itself.</summary>
    public bool isPriceWrittenByZone;

    SignState _signState;
    int? _price;
    double _nextCheckTime;

    protected override void OnEnable() => _nextCheckTime = 0;

    protected override void OnFrame()
    {
        if (Clock.GameTime >= _nextCheckTime) ShowCheapestOffer();
        float glow = (1 - MathF.Cos((float)(Clock.GameTime % 1) * MathF.Tau)) / 2;
        sign.Show(_signState, glow, zone.progress);
    }

    void ShowCheapestOffer()
    {
        _nextCheckTime = Clock.GameTime + CheckPause;
        int? lowest = null;
        _signState = SignState.Plain;
        foreach (var offer in offers)
        {
            if (!offer.IsOffered || offer.Price is not { } price || price >= lowest) continue;
            lowest = price;
            _signState = offer.CanPay ? SignState.Payable : offer.CanPayPart ? SignState.PartlyPayable : SignState.TooDear;
        }
        if (isPriceWrittenByZone || _price == lowest) return;
        _price = lowest;
        sign.Price.Text = lowest is { } shown ? Currency.Write(shown.ToKiloFormat2()) : "";
    }
}
