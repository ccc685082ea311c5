using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>What something costs, and the colour of the key that says so.</summary>
public readonly record struct PriceTag(Tone Tone, Picture? Icon, string Text)
{
    /// <summary>One free card.</summary>
    public static readonly PriceTag Card = new(Style.Blue, Icons.Video, "FREE");

    public static PriceTag Money(string amount) => new(Style.Green, Icons.Money, amount);
    public static PriceTag Diamonds(int amount) => new(Style.Purple, Icons.Diamond, $"{amount}");
    public static PriceTag Tickets(int amount) => new(Style.Green, Icons.Ticket, $"{amount}");

    /// <summary>In dollars.</summary>
    public static PriceTag Store(decimal price) => new(Style.Green, null, FormattableString.Invariant($"${price:0.00}"));

    /// <summary>Several cards, some of them seen already.</summary>
    public static PriceTag Cards(int seen, int wanted) => Card with { Text = $"{seen}/{wanted}" };
}

/// <summary>What is for sale, and what has been sold.</summary>
public static partial class Looks
{
    /// <summary>What can't be had yet shows as a shadow in a hollow.</summary>
    internal static readonly Rgba Silhouette = 0xB3A6BB, LockedCard = 0xFAF1E4;
    internal static readonly BoxLook Shut = new(0xE7DACB) { Radius = 26, Shine = -4 }, Pale = new(0xE6F5FF, 0xC2E4FF, Rgba.White) { Radius = 26 };

    /// <summary>A key that names a price.</summary>
    public static PriceParts Price(SceneObject parent, PriceTag price, float size = 41)
    {
        var parts = new PriceParts(Button(parent, price.Tone, price.Text, price.Icon, size));
        parts.Show(price);
        return parts;
    }

    /// <summary>
    /// One thing on a shelf: its picture, an amount or a name if it has one, and below it the price or what stands in the way. Fills its place
    /// and can be pressed as a whole.
    /// </summary>
    public static GoodsParts Goods(SceneObject parent, Picture? picture, string name = "", float keyHeight = 84)
    {
        const float rim = 14, nameHeight = 62;
        var card = Card(parent).Named("Goods").Fill();
        card.TakesPointer = true;
        var press = card.Object.Add<UiButton>();
        float foot = rim + Style.CardLip + keyHeight, head = name == "" ? 0 : nameHeight;
        var well = Box(card.Object, Pale, "Well").Fill(rim, foot + head + 8, rim, rim);
        var icon = Icon(well.Object, picture).Fill(14, 12, 14, 12);
        var padlock = Icon(well.Object, Icons.Padlock).Place(Spot.Middle, 0, -4, 84, 84);
        var title = Text(card.Object, name, Style.Heading.At(46)).AtFoot(foot + 4, nameHeight, rim);
        var price = Price(card.Object, PriceTag.Card, keyHeight * 0.43f);
        price.Key.Ground.AtFoot(rim + Style.CardLip, keyHeight, rim);
        var note = Text(card.Object, "", Style.Small.At(28), wraps: true).AtFoot(rim + Style.CardLip, keyHeight, rim);
        var tick = Tick(card.Object);
        tick.Ground.Place(Spot.TopRight, -12, -12, 58, 58);
        var parts = new GoodsParts(press, card, well, icon, title, price, note, padlock, tick);
        parts.Own();
        return parts;
    }

    /// <summary>A green dot with a tick: worn, taken, done.</summary>
    public static BadgeParts Tick(SceneObject parent)
    {
        var dot = Box(parent, new BoxLook(Style.Green.Top, Style.Green.Bottom, Rgba.White) { Radius = Style.Pill, Border = 5 }.Raised(4, 5), "Tick");
        dot.Rect.Size = new(58);
        return new(dot, Text(dot.Object, $"{Symbols.Check}", Style.Plain.At(30)).Fill());
    }

    /// <summary>Places side by side in as many rows as it takes, for a column that grows with them.</summary>
    public static UiRect[] Grid(SceneObject column, int count, int across, float height, float gap = Style.Gap)
    {
        var places = new UiRect[count];
        UiRect? row = null;
        for (int i = 0; i < count; i++)
        {
            int at = i % across;
            if (at == 0) (row = Holder(column, "Row")).Height = height;
            var place = places[i] = Holder(row!.Object, "Place");
            place.AnchorMin = new(at / (float)across, 0);
            place.AnchorMax = new((at + 1) / (float)across, 1);
            // Every place gives up the same width, so that the gaps lie evenly.
            float left = gap * at / across, right = gap * (across - 1 - at) / across;
            place.OffsetMin = new(left, 0);
            place.OffsetMax = new(-right, 0);
        }
        return places;
    }
}

/// <summary>A key with a price.</summary>
public sealed record PriceParts(ButtonParts Key)
{
    /// <summary>What is too dear keeps its key, as that leads to where more can be had. It turns pale and the number red.</summary>
    public void Show(PriceTag price, bool isTooDear = false)
    {
        var tone = isTooDear ? Style.Dear : price.Tone;
        Key.Ground.Box = Looks.KeyLook(tone);
        Key.Press.TurnsToStone = !isTooDear;
        Key.Icon.Picture = price.Icon;
        Key.Icon.Object.Active = price.Icon is not null;
        Key.Text.Text = price.Text;
        Key.Text.Look = isTooDear ? new TextLook(Style.Red.Lip) : Style.OnButton.Edged(tone.Lip).Look;
    }
}

/// <summary>One thing on a shelf and the states it can be in.</summary>
public sealed record GoodsParts(
    UiButton Press, UiImage Card, UiImage Well, UiImage Icon, UiText Name, PriceParts Price, UiText Note, UiImage Padlock, BadgeParts Tick)
{
    public void Sell(PriceTag price, bool isTooDear = false)
    {
        Price.Show(price, isTooDear);
        Show("", Style.SoftInk);
    }

    /// <param name="reason">What the player has to do first.</param>
    public void Lock(string reason) => Show(reason, Style.SoftInk, isLocked: true);

    public void Own(bool isWorn = false)
    {
        Show(isWorn ? "WORN" : "OWNED", isWorn ? Style.Green.Lip : Style.SoftInk);
        Tick.Ground.Object.Active = isWorn;
    }

    /// <summary>The frame around what is being looked at; it goes with every state.</summary>
    public void Select(bool isSelected)
    {
        var look = Card.Box!.Value;
        Card.Box = isSelected
            ? (look with { Edge = Style.Yellow.Bottom, Border = 9 }).Raised(6, 14)
            : look with { Edge = Style.Line, Border = 4, Blur = 0, Drop = 0 };
    }

    void Show(string note, Rgba colour, bool isLocked = false)
    {
        var ground = isLocked ? Looks.LockedCard : Style.Card;
        Card.Box = Card.Box!.Value with { Top = ground, Bottom = ground };
        Well.Box = isLocked ? Looks.Shut : Looks.Pale;
        Icon.PictureLook = isLocked ? new(Rgba.White) { Flat = Looks.Silhouette } : new PictureLook(Rgba.White).Shadow(6, 5, Style.Ink.Fade(0.31f));
        Padlock.Object.Active = isLocked;
        Note.Text = note;
        Note.Color = colour;
        Price.Key.Press.Object.Active = note == "";
        Tick.Ground.Object.Active = false;
    }
}
