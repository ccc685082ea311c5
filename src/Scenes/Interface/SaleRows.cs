namespace Quenvar.Places;

/// <summary>Something on sale for money or for a card, as its row stands before it is known what it sells.</summary>
sealed record SaleRow(RowParts Parts, ButtonParts Buy, ButtonParts Reward)
{
    public SceneObject Card => Parts.Card.Object;

    /// <summary>Adds the time until there is a card again, in place of the button for it. Whoever fills the row shows and hides it.</summary>
    public SceneObject AddWait()
    {
        Reward.Text.Object.Active = false;
        return CardWaits.Small(Parts.End.Object).Place(Anchor.Left, SaleRows.CardWidth / 2, 6, SaleRows.CardWidth, 110).Object;
    }
}

/// <summary>Builds the windows and rows in which workers and levels are sold.</summary>
static class SaleRows
{
    public const float CardWidth = 116, Gap = 12, ButtonHeight = 122;

    const float WindowWidth = 980, HeadHeight = 160, PriceWidth = 230, RowHeight = 190;

    /// <summary>Builds a window with room for so many rows.</summary>
    public static PopupParts Open(string name, string title, Tone tone, int rows, SceneObject? parent) =>
        Windows.Popup(name, title, tone, WindowWidth, HeightOf(rows), parent);

    /// <summary>Height of a window with so many rows.</summary>
    public static float HeightOf(int rows) => HeadHeight + rows * (RowHeight + Style.Gap);

    /// <param name="list">The list that the row goes into.</param>
    /// <param name="icon">Icon of what the row sells.</param>
    /// <param name="title">Name of what the row sells.</param>
    /// <param name="description">What it is good for.</param>
    /// <param name="money">Icon before the price; none if the price says so itself.</param>
    /// <param name="height">Height of the row.</param>
    public static SaleRow Add(SceneObject list, Picture? icon, string title, string description, Picture? money = null, float height = RowHeight)
    {
        var row = ListEntries.Row(list, icon, title, description, height, PriceWidth + Gap + CardWidth);
        var buy = Buttons.Labelled(row.End.Object, Style.Green, "", money);
        buy.Ground.Place(Anchor.Right, -PriceWidth / 2, 0, PriceWidth, ButtonHeight);
        var reward = Buttons.Labelled(row.End.Object, Style.Blue, "", Icons.Video, 50);
        reward.Ground.Place(Anchor.Left, CardWidth / 2, 0, CardWidth, ButtonHeight);
        return new(row, buy, reward);
    }
}
