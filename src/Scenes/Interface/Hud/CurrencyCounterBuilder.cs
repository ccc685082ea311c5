/*
 * Builds a canvas at the upper left on which each counted currency gets a counter. The public Add
 * lays out the list and hands the counters to a CurrencyUIController. The private Add makes one
 * counter with a plate per entry of Plates, all in the same place, and AddSetters marks the
 * ground, icon and amount of each plate with its UIType, so that the styles can be told apart.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds the counters of what the player owns. Each has a plate for every style of the screen; the configuration picks one.</summary>
static class CurrencyCounterBuilder
{
    /// <summary>Distance of the counters from the rims. Their icons stick out at the left.</summary>
    const float LeftMargin = 54, TopMargin = 16;

    const float Width = 250, Height = 80, PlaceHeight = 96;

    /// <summary>
    /// The order matters: the first entry's plate gives a counter its own text and icon, and the
    /// private Add pairs entries with built plates by position.
    /// </summary>
    static readonly (UIType Style, BoxLook Plate)[] Plates =
    [
        (UIType.Default, Gauges.DarkLook),
        (UIType.Square, (Style.Blue.Box with { Radius = 18, LipHeight = 6 }).Raised(4, 8)),
        (UIType.Curve, (Style.Purple.Box with { Radius = Style.PillRadius, LipHeight = 6 }).Raised(4, 8)),
    ];

    public static CurrencyUIController Add(SceneObject parent) => Scenes.Create("CurrencyCanvas", parent, canvas =>
    {
        canvas.Add<UiCanvas>().Rect.Fill();
        var list = Elements.AddHolder(canvas, "Counters");
        list.Anchor = list.Pivot = Anchor.TopLeft;
        list.AnchoredPosition = new(LeftMargin, -TopMargin);
        list.FitsWidth = list.FitsHeight = true;
        list.Object.Add<RemoteCurrencyChanger>();
        // ToList builds the counters right here, in the order of CountedCurrencies. HudBuilder
        // relies on that order when it takes the icon of the first counter.
        var counters = Currencies.CountedCurrencies.Select(counted => Add(list.Object, counted.Type, counted.Currency)).ToList();
        return canvas.Add<CurrencyUIController>(it => it.currencyUis = counters);
    });

    static CurrencyUI Add(SceneObject parent, CurrencyType type, Currency currency)
    {
        // The styles size the place, and the plate keeps its own size there.
        var holder = Elements.AddPart<UiRow>(parent, $"{type}Counter", it => it.Alignment = Anchor.Left);
        holder.Rect.Size = new(Width, PlaceHeight);
        var whole = Elements.AddHolder(holder.Object, "Whole");
        whole.Size = new(Width, Height);
        var press = whole.Object.Add<UiButton>();
        // The plates are read again below, by index and by Zip. Without ToList each reading would
        // build another set of them.
        var plates = Plates.Select(kind => Gauges.AddCounter(whole.Object, currency.icon!, "0", kind.Plate)).ToList();
        // The counter has to exist before the setters, which point back to it. Tickets get a
        // TicketUI, which takes the container besides the common fields.
        var counter = type == CurrencyType.Ticket ? AddTicketCounter() : holder.Object.Add<CurrencyUI>(SetFields);
        press.onClick.Add(counter.OnButtonClicked);
        foreach (var (plate, (style, _)) in plates.Zip(Plates)) AddSetters(counter, plate, style);
        return counter;

        CurrencyUI AddTicketCounter() => holder.Object.Add<TicketUI>(it =>
        {
            it.container = whole.Object;
            SetFields(it);
        });

        void SetFields(CurrencyUI it)
        {
            it.currency = currency;
            it.currencyType = type;
            it.text = plates[0].Amount;
            it.icon = plates[0].Icon.Object;
        }
    }

    static void AddSetters(CurrencyUI counter, CurrencyCounterParts plate, UIType style)
    {
        plate.Ground.Fill();
        plate.Ground.TakesPointer = true;
        foreach (var image in (ReadOnlySpan<UiImage>)[plate.Ground, plate.Icon])
            image.Object.Add<RemoteImageSetter>(it =>
            {
                it.currentUIType = style;
                it.image = image;
            });
        var amount = plate.Amount.Object;
        amount.Add<RemoteUISetter>(it => it.currentUIType = style);
        amount.Add<RemoteCurrencyAssigner>(it =>
        {
            it.currentUIType = style;
            it.currencyUI = counter;
            it.text = plate.Amount;
        });
        // The plate's second assigner: isIcon marks that it hands over the icon's object, where
        // the one above hands over the text.
        plate.Icon.Object.Add<RemoteCurrencyAssigner>(it =>
        {
            it.currentUIType = style;
            it.currencyUI = counter;
            it.isIcon = true;
            it.icon = plate.Icon.Object;
        });
    }
}
