namespace Quenvar.Art;

/// <summary>A button with a price, to show what something costs or that it is not for sale.</summary>
public sealed record PriceButtonParts(ButtonParts Button)
{
    /// <summary>Shows a price. What is too dear keeps its button, as that leads to where more can be had. It turns pale and the number red.</summary>
    public void Show(PriceTag price, bool isTooDear = false)
    {
        SetTone(price.Tone, isTooDear);
        Button.Icon.Picture = price.Icon;
        Button.Icon.Object.Active = price.Icon is not null;
        Button.Text.Text = price.Text;
    }

    /// <summary>Puts a word in the button's place if there is nothing to buy, for good or for today.</summary>
    public void ShowAvailability(UiText word, bool isOwned, bool isSoldOut)
    {
        bool isForSale = !isOwned && !isSoldOut;
        Button.Control.Object.Active = isForSale;
        word.Object.Active = !isForSale;
        word.Text = isOwned ? $"{Symbols.Check} OWNED" : "Choose again\ntomorrow";
    }

    public void SetTone(Tone tone, bool isTooDear)
    {
        if (isTooDear) tone = Style.Dear;
        Button.Ground.Box = Buttons.LookOf(tone);
        Button.Control.LooksDisabledWhenOff = !isTooDear;
        Button.Text.Look = isTooDear ? new TextLook(Style.Red.Lip) : Style.OnButton.Edged(tone.Lip).Look;
    }
}
