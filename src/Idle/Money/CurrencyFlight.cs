namespace Quenvar.Idle;

/// <summary>The way of collected money over the screen: a canvas, and the counter on it where the money arrives.</summary>
public readonly record struct CurrencyFlight(UiCanvas Canvas, SceneObject Counter)
{
    static readonly Dictionary<Currency, CurrencyFlight> Known = [];

    static CurrencyFlight() => Statics.OnReset(Known.Clear);

    /// <summary>Lets a currency's money fly this way from now on.</summary>
    public static void Register(Currency currency, CurrencyFlight flight) => Known[currency] = flight;

    /// <summary>The way to a currency's counter in the menu, if there is one.</summary>
    public static CurrencyFlight? Find(Currency? currency) =>
        currency is not null && Known.TryGetValue(currency, out var flight) && flight.Counter ? flight : null;

    /// <summary>Lets an icon fly that pays its share when it arrives, or when anything else ends its flight.</summary>
    /// <param name="icon">What is seen of the money.</param>
    /// <param name="from">Place on the canvas where it sets out.</param>
    /// <param name="seconds">How long the flight takes.</param>
    /// <param name="payout">Knows whether the share is still due by then.</param>
    /// <param name="amount">Money that this icon brings.</param>
    /// <param name="delay">Seconds before it sets out.</param>
    public UiImage Send(Template<UiImage> icon, Vector2 from, float seconds, Payout payout, int amount, float delay = 0)
    {
        var image = Pool.Take(icon, Canvas.Object);
        image.Rect.AnchoredPosition = from;
        image.MoveTo(Counter, seconds).Delay(delay).Ease(Ease.Linear).OnKill(() =>
        {
            payout.Pay(amount);
            Pool.Return(image);
        });
        return image;
    }
}
