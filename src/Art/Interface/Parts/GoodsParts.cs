namespace Quenvar.Art;

/// <summary>One thing on a shelf and the states it can be in.</summary>
public sealed record GoodsParts(
    UiButton Control, UiImage Card, UiImage Well, UiImage Icon, UiText Name, PriceButtonParts Price, UiText HintText, UiImage Padlock,
    BadgeParts Tick)
{
    public void ShowPrice(PriceTag price, bool isTooDear = false)
    {
        Price.Show(price, isTooDear);
        Show("", Style.SoftInk);
    }

    /// <param name="reason">What the player has to do first.</param>
    public void ShowLocked(string reason) => Show(reason, Style.SoftInk, isLocked: true);

    public void ShowOwned(bool isWorn = false) => ShowChoice(isWorn ? "WORN" : "OWNED", isWorn);

    /// <summary>Writes a hint in place of a price, for choices that are free; the chosen one has a tick.</summary>
    public void ShowChoice(string hint, bool isChosen)
    {
        Show(hint, isChosen ? Style.Green.Lip : Style.SoftInk);
        Tick.Ground.Object.Active = isChosen;
    }

    /// <summary>Shows the frame around what is being looked at; it goes with every state.</summary>
    public void SetSelected(bool isSelected)
    {
        var look = Card.Box!.Value;
        Card.Box = isSelected
            ? (look with { Edge = Style.Yellow.Bottom, BorderWidth = 9 }).Raised(6, 14)
            : look with { Edge = Style.Line, BorderWidth = 4, ShadowBlur = 0, ShadowDrop = 0 };
    }

    void Show(string hint, Rgba colour, bool isLocked = false)
    {
        var ground = isLocked ? Elements.LockedCardColour : Style.Card;
        Card.Box = Card.Box!.Value with { Top = ground, Bottom = ground };
        Well.Box = isLocked ? Elements.LockedWellLook : Elements.WellLook;
        Icon.PictureLook = isLocked ? new(Rgba.White) { Veil = Elements.SilhouetteColour } : Elements.ShadowedLook;
        Padlock.Object.Active = isLocked;
        HintText.Text = hint;
        HintText.Colour = colour;
        Price.Button.Control.Object.Active = hint == "";
        Tick.Ground.Object.Active = false;
    }
}
