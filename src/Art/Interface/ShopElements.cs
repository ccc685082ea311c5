namespace Quenvar.Art;

/// <summary>What is for sale, and what has been sold.</summary>
public static class ShopElements
{
    /// <summary>Width of an offer's stage, as a share of the whole.</summary>
    const float StageShare = 0.47f;

    /// <summary>Where the things of a heap lie and how large they are, as shares of its height; the first one is the largest.</summary>
    static readonly (Vector2 At, float Size, float TurnDegrees)[] HeapSpots =
    [
        (new(0, 0.02f), 0.8f, 0), (new(-0.34f, 0.24f), 0.44f, 9), (new(0.36f, 0.24f), 0.42f, -9),
        (new(-0.34f, -0.27f), 0.42f, 4), (new(0.34f, -0.28f), 0.4f, -4),
    ];

    /// <summary>The order in which the things of a heap are made: what lies behind comes first.</summary>
    static readonly int[] HeapOrder = [1, 2, 0, 3, 4];

    /// <summary>A button that names a price.</summary>
    public static PriceButtonParts AddPriceButton(SceneObject parent, PriceTag price, float size = 41)
    {
        var parts = new PriceButtonParts(Buttons.AddLabelled(parent, price.Tone, price.Text, price.Icon, size));
        parts.Button.Text.Wraps = false;
        parts.Show(price);
        return parts;
    }

    /// <summary>
    /// One thing on a shelf: its picture, an amount or a name if it has one, and below it the price or what stands in the way. Fills its place
    /// and can be pressed as a whole.
    /// </summary>
    public static GoodsParts AddGoodsCard(SceneObject parent, Picture? picture, string name = "", float buttonHeight = 84)
    {
        const float margin = 14, nameHeight = 62;
        var card = Elements.AddCard(parent).Named("Goods").Fill();
        card.TakesPointer = true;
        var press = card.Object.Add<UiButton>();
        float footHeight = margin + Style.CardLipHeight + buttonHeight, headHeight = name == "" ? 0 : nameHeight;
        var well = Elements.AddBox(card.Object, Elements.WellLook, "Well").Fill(margin, footHeight + headHeight + 8, margin, margin);
        var icon = Elements.AddIcon(well.Object, picture).Fill(14, 12, 14, 12);
        var padlock = Elements.AddIcon(well.Object, Icons.Padlock).Place(Anchor.Middle, 0, -4, 84, 84);
        var title = Elements.AddText(card.Object, name, Style.Heading.Sized(46)).AtFoot(footHeight + 4, nameHeight, margin);
        var price = AddPriceButton(card.Object, PriceTag.RewardedAd, buttonHeight * 0.43f);
        price.Button.Ground.AtFoot(margin + Style.CardLipHeight, buttonHeight, margin);
        var hintText = Elements.AddText(card.Object, "", Style.Small.Sized(28), wraps: true)
            .AtFoot(margin + Style.CardLipHeight, buttonHeight, margin);
        var tick = Labels.AddTick(card.Object);
        tick.Ground.Place(Anchor.TopRight, -12, -12, 58, 58);
        var parts = new GoodsParts(press, card, well, icon, title, price, hintText, padlock, tick);
        parts.ShowOwned();
        return parts;
    }

    /// <summary>Places side by side in as many rows as it takes, for a column that grows with them.</summary>
    public static UiRect[] AddGrid(SceneObject column, int count, int columns, float height)
    {
        var places = new UiRect[count];
        UiRect row = null!;
        for (int i = 0; i < count; i++)
        {
            int at = i % columns;
            if (at == 0)
            {
                row = Elements.AddHolder(column, "Row");
                row.Height = height;
            }
            var holder = Elements.AddHolder(row.Object, "Place");
            places[i] = holder;
            holder.AnchorMin = new(at / (float)columns, 0);
            holder.AnchorMax = new((at + 1) / (float)columns, 1);
            // Every place gives up the same width, so that the gaps lie evenly.
            float left = Style.Gap * at / columns, right = Style.Gap * (columns - 1 - at) / columns;
            holder.OffsetMin = new(left, 0);
            holder.OffsetMax = new(-right, 0);
        }
        return places;
    }

    /// <summary>Up to five pictures as one: the first in the middle, the others around it.</summary>
    public static UiRect AddHeap(SceneObject parent, float height, params Picture[] pictures)
    {
        var heap = Elements.AddHolder(parent, "Heap");
        heap.Size = new(height * 1.3f, height);
        foreach (int i in HeapOrder)
        {
            if (i >= pictures.Length) continue;
            var (at, size, turnDegrees) = HeapSpots[i];
            Elements.AddIcon(heap.Object, pictures[i]).Place(Anchor.Middle, at.X * height, at.Y * height, size * height, size * height)
                .Rect.TurnDegrees = turnDegrees;
        }
        return heap;
    }

    /// <summary>
    /// An offer across the whole width: a stage at the left for a heap or a figure, at the right its title, what it holds and the price.
    /// </summary>
    public static ShopOfferParts AddOffer(SceneObject parent, string title, Tone tone, PriceTag tag,
        params (Picture Picture, string Amount)[] contents)
    {
        const float margin = 28;
        var card = Elements.AddBox(parent, (tone.Box with { Radius = 44, BorderWidth = 5, LipHeight = 8, Shine = 6 }).Raised(6, 12), "Offer");
        card.Rect.Height = 410;
        var stage = AddStage(card.Object);
        var side = Elements.AddHolder(card.Object, "Side");
        side.AnchorMin = new(StageShare, 0);
        side.AnchorMax = Vector2.One;
        side.OffsetMin = new(0, margin);
        side.OffsetMax = new(-margin, -margin);
        var name = Elements.AddText(side.Object, title, Style.Title.Sized(54).Edged(tone.Lip)).AtHead(0, 62);
        var row = Elements.AddPart<UiRow>(side.Object, "Contents", it =>
        {
            it.Spacing = 16;
            it.Widths = ChildSize.Fill;
            it.Heights = ChildSize.Fill;
        });
        row.AtHead(80, 146);
        foreach (var (picture, amount) in contents) AddPortion(row.Object, picture, amount);
        var price = AddPriceButton(side.Object, tag, 52);
        price.Button.Ground.AtFoot(4, 116);
        var owned = Elements.AddText(side.Object, $"{Symbols.Check} OWNED", Style.Title.Sized(46).Edged(tone.Lip)).AtFoot(4, 116);
        owned.Object.Active = false;
        return new(card, stage, name, row, price, owned);
    }

    /// <summary>The left part of an offer, with light behind what stands there.</summary>
    static UiRect AddStage(SceneObject card)
    {
        var light = Elements.AddHolder(card, "Light");
        light.Fill(6, 14, 6, 6);
        light.Object.Add<UiMask>();
        var stage = Elements.AddHolder(card, "Stage");
        stage.AnchorMin = default;
        stage.AnchorMax = new(StageShare, 1);
        stage.OffsetMin = new(8, 14);
        stage.OffsetMax = new(0, -8);
        Panels.AddRays(light.Object, 0.5f).Place(new(StageShare / 2, 0.5f), 0, 0, 1000, 1000);
        return stage;
    }

    /// <summary>A picture with its amount on a dark plate, one part of an offer or a prize.</summary>
    public static PortionParts AddPortion(SceneObject parent, Picture picture, string amount)
    {
        var plate = Elements.AddBox(parent, new BoxLook(Style.Ink.WithOpacity(0.27f)) { Radius = 26 }, "Portion");
        var icon = Elements.AddIcon(plate.Object, picture).Fill(8, 44, 8, 6);
        return new(plate, icon, Elements.AddText(plate.Object, amount, Style.Outlined(34, Style.Ink, 0.09f, 0.04f)).AtFoot(5, 42, 6));
    }
}
