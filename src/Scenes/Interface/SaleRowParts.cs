namespace Quenvar.SceneBuilders;

/// <summary>The parts of a row that sells something for money or for an ad, for whoever fills it and lets it sell.</summary>
sealed record SaleRowParts(RowParts Parts, ButtonParts BuyButton, ButtonParts AdButton)
{
    public SceneObject RowObject => Parts.Card.Object;

    /// <summary>Adds the time until there is an ad again, in place of the button for it. Whoever fills the row shows and hides it.</summary>
    public SceneObject AddAdCountdown()
    {
        AdButton.Text.Object.Active = false;
        return AdCountdownBuilder.AddTimeWithIcon(Parts.End.Object)
            .Place(Anchor.Left, SaleRowBuilder.AdButtonWidth / 2, 6, SaleRowBuilder.AdButtonWidth, 110).Object;
    }
}
