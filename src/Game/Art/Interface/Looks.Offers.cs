using System.Numerics;
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>Wide cards that sell several things at once.</summary>
public static partial class Looks
{
    /// <summary>Where the things of a heap lie and how large they are, as shares of its height; the first one is the largest.</summary>
    static readonly (Vector2 At, float Size, float Turn)[] HeapSpots =
    [
        (new(0, 0.02f), 0.8f, 0), (new(-0.34f, 0.24f), 0.44f, 9), (new(0.36f, 0.24f), 0.42f, -9),
        (new(-0.34f, -0.27f), 0.42f, 4), (new(0.34f, -0.28f), 0.4f, -4),
    ];

    /// <summary>What lies behind comes first.</summary>
    static readonly int[] HeapOrder = [1, 2, 0, 3, 4];

    /// <summary>Up to five pictures as one: the first in the middle, the others around it.</summary>
    public static UiRect Heap(SceneObject parent, float height, params Picture[] pictures)
    {
        var heap = Holder(parent, "Heap");
        heap.Size = new(height * 1.3f, height);
        foreach (int i in HeapOrder)
        {
            if (i >= pictures.Length) continue;
            var (at, size, turn) = HeapSpots[i];
            Icon(heap.Object, pictures[i]).Place(Spot.Middle, at.X * height, at.Y * height, size * height, size * height).Rect.Turn = turn;
        }
        return heap;
    }

    /// <summary>
    /// An offer across the whole width: a stage at the left for a heap or a figure, at the right its title, what it holds and the price.
    /// </summary>
    public static OfferParts Offer(SceneObject parent, string title, Tone tone, PriceTag price, params (Picture Picture, string Amount)[] contents)
    {
        const float rim = 28, stageShare = 0.47f;
        var card = Box(parent, new BoxLook(tone.Top, tone.Bottom, tone.Lip) { Radius = 44, Border = 5, Lip = 8, Shine = 6 }.Raised(6, 12), "Offer");
        card.Rect.Height = 410;
        var inside = Holder(card.Object, "Light");
        inside.Fill(6, 14, 6, 6);
        inside.Object.Add<UiMask>();
        var stage = Holder(card.Object, "Stage");
        stage.AnchorMax = new(stageShare, 1);
        stage.AnchorMin = default;
        stage.OffsetMin = new(8, 14);
        stage.OffsetMax = new(0, -8);
        var rays = Rays(inside.Object, 0.5f);
        rays.Rect.Place(new(stageShare / 2, 0.5f), 0, 0, 1000, 1000);

        var side = Holder(card.Object, "Side");
        side.AnchorMin = new(stageShare, 0);
        side.AnchorMax = Vector2.One;
        side.OffsetMin = new(0, rim);
        side.OffsetMax = new(-rim, -rim);
        var name = Text(side.Object, title, Style.Title.At(54).Edged(tone.Lip)).AtHead(0, 62);
        var row = Part<UiRow>(side.Object, "Contents", it =>
        {
            it.Spacing = 16;
            it.Widths = ChildSize.Fill;
            it.Heights = ChildSize.Fill;
        });
        row.AtHead(80, 146);
        foreach (var (picture, amount) in contents) Portion(row.Object, picture, amount);
        var key = Price(side.Object, price, 52);
        key.Key.Ground.AtFoot(4, 116);
        var owned = Text(side.Object, $"{Symbols.Check} OWNED", Style.Title.At(46).Edged(tone.Lip)).AtFoot(4, 116);
        owned.Object.Active = false;
        return new(card, stage, name, row, key, owned);
    }

    /// <summary>A picture with its amount on a dark plate, one part of an offer or a prize.</summary>
    public static BadgeParts Portion(SceneObject parent, Picture picture, string amount)
    {
        var plate = Box(parent, new BoxLook(Style.Ink.Fade(0.27f)) { Radius = 26 }, "Portion");
        Icon(plate.Object, picture).Fill(8, 44, 8, 6);
        return new(plate, Text(plate.Object, amount, Style.Outlined(34, Style.Ink, 0.09f, 0.04f)).AtFoot(5, 42, 6));
    }
}

/// <summary>A wide offer: pictures go onto the stage.</summary>
public sealed record OfferParts(UiImage Card, UiRect Stage, UiText Title, UiRow Contents, PriceParts Price, UiText Owned)
{
    public void Own(bool isOwned = true)
    {
        Owned.Object.Active = isOwned;
        Price.Key.Press.Object.Active = !isOwned;
    }
}
