namespace Quenvar.SceneBuilders;

/// <summary>Adds texts that tell the player how long it takes until there is a rewarded ad again.</summary>
public static class AdCountdownBuilder
{
    /// <summary>Adds the time until the next rewarded ad, for a button that is off until then.</summary>
    /// <param name="parent">The button or what lies around it.</param>
    /// <param name="format">What the text says, with {0} for the time.</param>
    public static UiText AddTime(SceneObject parent, float size, string format = "{0}")
    {
        var text = Elements.AddText(parent, "", Style.OnButton.Sized(size).Edged(Style.Stone.Lip)).Named("CardWait");
        text.Object.Add<RewardedAdCountdown>(it =>
        {
            it.text = text;
            it.format = format;
        });
        return text;
    }

    /// <summary>Adds the time until the next rewarded ad to a small button, where no word fits: the picture says what the time is about.</summary>
    public static UiRect AddTimeWithIcon(SceneObject parent)
    {
        var whole = Elements.AddHolder(parent, "CardWait");
        Elements.AddIcon(whole.Object, Icons.Video).Place(Anchor.Middle, 0, 22, 50, 50);
        AddTime(whole.Object, 34).Place(Anchor.Middle, 0, -27, 110, 44);
        return whole;
    }

    /// <summary>Covers a whole button with the time until the next rewarded ad: a press shall not look as if nothing worked.</summary>
    /// <param name="button">The button to cover.</param>
    /// <param name="format">What the cover says, with {0} for the time, if there is room for words.</param>
    public static void AddCover(UiButton button, string? format = null)
    {
        var cover = Elements.AddBox(button.Object, Buttons.LookOf(Style.Stone), "Cover").Fill();
        cover.TakesPointer = true;
        if (format is null) AddTimeWithIcon(cover.Object).Fill(0, Style.LipHeight);
        else AddTime(cover.Object, 46, format).Fill(8, Style.LipHeight, 8);
        button.Object.Add<RewardedAdCover>(it =>
        {
            it.cover = cover.Object;
            it.button = button;
        });
    }
}
