namespace Quenvar.SceneBuilders;

/// <summary>Adds texts that tell the player how long it takes until there is a rewarded ad again.</summary>
public static class AdCountdownBuilder
{
    /// <summary>Adds the time until the next rewarded ad, for a button that is off until then.</summary>
    /// <param name="parent">The button or what lies around it.</param>
    /// <param name="format">What the text says, with {0} for the time.</param>
    public static UiText AddTime(SceneObject parent, float size, string format)
    {
        var text = Elements.AddText(parent, "", Style.OnButton.Sized(size).Edged(Style.Stone.Lip)).Named("CardWait");
        text.Object.Add<RewardedAdCountdown>(it =>
        {
            it.text = text;
            it.format = format;
        });
        return text;
    }

    /// <summary>Covers a whole button with the time until the next rewarded ad: a press shall not look as if nothing worked.</summary>
    /// <param name="button">The button to cover.</param>
    /// <param name="format">What the cover says, with {0} for the time.</param>
    public static void AddCover(UiButton button, string format)
    {
        var cover = Elements.AddBox(button.Object, Buttons.LookOf(Style.Stone), "Cover").Fill();
        cover.TakesPointer = true;
        AddTime(cover.Object, 46, format).Fill(8, Style.LipHeight, 8);
        button.Object.Add<RewardedAdCover>(it =>
        {
            it.cover = cover.Object;
            it.button = button;
        });
    }
}
