namespace Quenvar.SceneBuilders;

/// <summary>The parts of a row that sells something for money or for an ad, for whoever fills it and lets it sell.</summary>
sealed record SaleRowParts(RowParts Parts, ButtonParts BuyButton, ButtonParts AdButton)
{
    public SceneObject RowObject => Parts.Card.Object;
}
