namespace Quenvar.SceneBuilders;

/// <summary>Builds the windows and rows in which workers and levels are sold.</summary>
static class SaleRowBuilder
{
    public const float AdButtonWidth = 116, Gap = 12, ButtonHeight = 122;

    /// <summary>Nobody has seen the next price before, so a second click doesn't pay it at once.</summary>
    public const float PauseAfterPurchase = 0.5f;

    const float WindowWidth = 980, HeadHeight = 160, PriceWidth = 230, RowHeight = 190;

    /// <summary>Builds a window with room for so many rows.</summary>
    public static PopupParts AddWindow(string name, string title, Tone tone, int rows, SceneObject? parent) =>
        Windows.AddPopup(name, title, tone, WindowWidth, HeightOf(rows), parent);

    /// <summary>Height of a window with so many rows.</summary>
    public static float HeightOf(int rows) => HeadHeight + rows * (RowHeight + Style.Gap);

    /// <param name="list">The list that the row goes into.</param>
    /// <param name="icon">Icon of what the row sells.</param>
    /// <param name="title">Name of what the row sells.</param>
    /// <param name="description">What it is good for.</param>
    /// <param name="money">Icon before the price; none if the price says so itself.</param>
    public static SaleRowParts Add(SceneObject list, Picture? icon, string title, string description, Picture? money = null, float height = RowHeight)
    {
        var row = ListEntries.AddRow(list, icon, title, description, height, PriceWidth + Gap + AdButtonWidth);
        var buy = Buttons.AddLabelled(row.End.Object, Style.Green, "", money);
        buy.Ground.Place(Anchor.Right, -PriceWidth / 2, 0, PriceWidth, ButtonHeight);
        buy.Control.Named("Buy").PauseAfterPress = PauseAfterPurchase;
        var reward = Buttons.AddLabelled(row.End.Object, Style.Blue, "", Icons.Video, 50);
        reward.Ground.Place(Anchor.Left, AdButtonWidth / 2, 0, AdButtonWidth, ButtonHeight);
        reward.Control.Object.Add<RewardedAdButton>(it => it.button = reward);
        return new(row, buy, reward);
    }
}
