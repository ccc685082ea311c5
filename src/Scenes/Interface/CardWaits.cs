namespace Quenvar.Art;

/// <summary>Tell the player how long it takes until there is a rewarded card again.</summary>
public static class CardWaits
{
    /// <summary>For a button that is off until the next rewarded card: how long that takes.</summary>
    /// <param name="parent">The button or what lies around it.</param>
    /// <param name="size">Of the type.</param>
    /// <param name="format">With the place of the time.</param>
    public static UiText Text(SceneObject parent, float size, string format = "{0}")
    {
        var text = Elements.Text(parent, "", Style.OnButton.At(size).Edged(Style.Stone.Lip)).Named("CardWait");
        text.Object.Add<RewardedCardWait>(it =>
        {
            it.text = text;
            it.format = format;
        });
        return text;
    }

    /// <summary>The same for a small button, where no word fits: the picture says what the time is about.</summary>
    public static UiRect Small(SceneObject parent)
    {
        var whole = Elements.Holder(parent, "CardWait");
        Elements.Icon(whole.Object, Icons.Video).Place(Anchor.Middle, 0, 22, 50, 50);
        Text(whole.Object, 34).Place(Anchor.Middle, 0, -27, 110, 44);
        return whole;
    }

    /// <summary>The same over a whole button: a press while no card is ready shall not look as if nothing worked.</summary>
    /// <param name="press">The button.</param>
    /// <param name="format">With the place of the time, if there is room for words.</param>
    public static void Over(UiButton press, string? format = null)
    {
        var cover = Elements.Box(press.Object, Buttons.Look(Style.Stone), "Cover").Fill();
        cover.TakesPointer = true;
        if (format is null) Small(cover.Object).Fill(0, Style.Lip);
        else Text(cover.Object, 46, format).Fill(8, Style.Lip, 8);
        press.Object.Add<RewardedCardCover>(it =>
        {
            it.cover = cover.Object;
            it.button = press;
        });
    }
}
