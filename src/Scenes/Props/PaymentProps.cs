using _Game.Scripts.BuildingSystem;

namespace Quenvar.SceneBuilders;

/// <summary>Puts signs into a scene on which several currencies are paid at once, signs that pull whoever stops there, and locks.</summary>
public static class PaymentProps
{
    const float Width = 2.4f, RowHeight = 0.56f, CanvasUnitLength = 0.01f;

    /// <summary>How much larger a price is written that has the sign for itself.</summary>
    const float OnlyRowScale = 1.3f;

    /// <summary>The lock over what can't be bought yet, to be taken from the pool.</summary>
    public static readonly Template<LockGroup> Lock = new("Lock", made =>
    {
        var bubble = Labels.AddBubbleOver(made, Style.Stone, 340, 230);
        var padlock = Elements.AddIcon(bubble.Face.Object, Icons.Padlock, 110).Place(Anchor.Top, 0, -62, 110, 110);
        var text = Elements.AddText(bubble.Face.Object, "", Style.Body.In(Style.Ink), wraps: true).Place(Anchor.Bottom, 0, 48, 300, 80);
        made.Add<LockBubbleView>(it =>
        {
            it.player = BusinessBuilder.Shared.playerMovement;
            it.bubble = bubble.Whole;
            it.text = text.Object;
            it.inset = new(95, 70);
        });
        return made.Add<LockGroup>(it =>
        {
            it.text = text;
            it.textRect = text.Rect;
            it.lockRect = padlock.Rect;
        });
    });

    /// <summary>Settings of a lock at its usual size.</summary>
    public static LockGroupSettings MakeLockSettings(string text) => new()
    {
        template = BusinessBuilder.Shared.prefabContainer.LockGroupPrefab!,
        text = text, textSize = 33, textAnchoredPosition = new(0, 48), textRectSize = new(326, 80),
        lockAnchoredPosition = new(0, -62), lockRectSize = new(110),
    };

    /// <summary>Currencies in which the configured price is paid, or the usual one where no price is configured.</summary>
    public static IReadOnlyList<Currency> GetCurrencies(OrderedDictionary<string, int> configuredPrice, Currency usual) =>
        configuredPrice.Count == 0 ? [usual] : [.. Currencies.WalletCurrencies.Where(currency => configuredPrice.ContainsKey(currency.id))];

    /// <summary>Adds a sign that can show these currencies. It is hidden until its building resolves it.</summary>
    public static PaymentZone AddPaymentZone(SceneObject host, string title, params IReadOnlyList<Currency> currencies) =>
        AddPaymentZone<PaymentZone>(host, title, currencies);

    /// <inheritdoc cref="AddPaymentZone(SceneObject, string, IReadOnlyList{Currency})"/>
    public static T AddPaymentZone<T>(SceneObject host, string title, IReadOnlyList<Currency> currencies) where T : PaymentZone, new()
    {
        float depth = RowHeight * currencies.Count + 0.8f;
        ZoneProps.AddTrigger(host, Width, depth);
        var content = host.AddEmpty("Content", Vector3.Zero);
        var sign = ZoneSignBuilder.Build(content, Width, depth, icon: null);
        var rows = currencies
            .Select((currency, i) =>
                AddRow(sign.Icon.Object.Parent!, currency, (currencies.Count - 1 - 2 * i) * RowHeight / 2 / CanvasUnitLength + 12))
            .ToList();
        if (rows.Count == 1) rows[0].currencyGroup.Find<UiRect>()!.Scale = new(OnlyRowScale);
        sign.Icon.Object.Active = false;
        sign.Gauge.Ground.Object.Active = true;
        var zone = host.Add<T>(it =>
        {
            it.isOffer = true;
            it.actionStartDuration = ZoneProps.BuySeconds;
            it.currencyGroups = rows;
            it.fillImage = sign.Gauge.Fill;
        });
        ZoneProps.AddPriceSign(content, zone, sign);
        ZoneProps.AddName(content, title, Width, depth);
        host.Active = false;
        return zone;
    }

    /// <summary>
    /// Adds a sign that pulls whoever stops there to its middle. Shows the price of the cheapest of what is sold there. Where one works, the sign has
    /// no name: its picture is the tool.
    /// </summary>
    public static T AddSnapZone<T, TResolver>(
        SceneObject host, string? title, Picture? icon, float seconds, float size = 1.8f, List<IForSale>? offers = null)
        where T : SnapZone<TResolver>, new() where TResolver : IZoneResolver
    {
        var trigger = ZoneProps.AddTrigger(host, size, size);
        var signHost = host.AddEmpty("Sign", Vector3.Zero);
        signHost.Rotation = Quaternion.Identity; // to be read, whichever way one stands there
        var sign = ZoneSignBuilder.Build(signHost, size, size, icon, hasPrice: offers is not null);
        sign.Icon.Object.Active = icon is not null;
        var zone = host.Add<T>(it =>
        {
            it.isOffer = title is not null;
            it.actionStartDuration = seconds;
            it.zoneCollider = trigger;
            it.fillImage = sign.Gauge.Fill;
        });
        // An empty bar would cover the price.
        zone.onZoneAction.Add(progress => sign.Gauge.Ground.Object.Active = progress > 0);
        if (title is not null) ZoneProps.AddName(signHost, title, size, size);
        if (offers is not null) ZoneProps.AddPriceSign(signHost, zone, sign, offers);
        return zone;
    }

    static PaymentZone.CurrencyGroup AddRow(SceneObject panel, Currency currency, float y)
    {
        float height = RowHeight / CanvasUnitLength;
        var row = Elements.AddHolder(panel, currency.title).Place(Anchor.Middle, 0, y, Width / CanvasUnitLength * 0.8f, height);
        Elements.AddIcon(row.Object, currency.icon, height).Place(Anchor.Left, height / 2, 0, height, height);
        var text = Elements.AddText(row.Object, "", Style.Outlined(height * 0.74f, Style.Ink, 0.13f, 0.05f), TextAlignment.Left)
            .Fill(height * 1.2f, 0, height);
        var tick = Labels.AddTick(row.Object).Ground.Place(Anchor.Right, -height / 2, 0, height * 0.86f, height * 0.86f);
        return new() { currencyID = currency.id, currencyGroup = row.Object, checkMark = tick, currencyText = text };
    }
}
