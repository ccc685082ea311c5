namespace Quenvar.World;

/// <summary>The button on the screen that leads into Halloween and back, there only in the season. Owned by the surroundings.</summary>
public sealed class HalloweenButton
{
    public required UiButton Button { get; init; }
    public required UiImage Icon { get; init; }
    public required UiText Caption { get; init; }

    /// <summary>What the button shows as the way into Halloween, and as the way back.</summary>
    public required Picture ToHalloweenIcon { get; init; }

    /// <inheritdoc cref="ToHalloweenIcon"/>
    public required Picture FromHalloweenIcon { get; init; }

    bool _isEverClicked;

    public void KeepOnlyInSeason(bool isSeason)
    {
        if (isSeason) AnalyticsManager.Instance.SendHalloweenEvent(EventOutcome.Show);
        else Scenes.Destroy(Button.Object);
    }

    /// <summary>Does nothing out of season, when there is no button.</summary>
    public void Show(bool leadsToHalloween)
    {
        if (!Button) return;
        Icon.Picture = leadsToHalloween ? ToHalloweenIcon : FromHalloweenIcon;
        Caption.Text = leadsToHalloween ? "SPOOKY" : "NORMAL";
    }

    /// <summary>Reports that the player has gone to Halloween with the button, but only the first time.</summary>
    public void ReportFirstClick()
    {
        if (!_isEverClicked) AnalyticsManager.Instance.SendHalloweenEvent(EventOutcome.Click);
        _isEverClicked = true;
    }
}
