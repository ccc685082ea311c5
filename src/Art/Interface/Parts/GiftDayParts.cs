/*
 * Restyles a gift card that is already built: Show derives flags from the state and sets card,
 * texts, icon and check from them on each call, so states may follow in any order. The amount's
 * text and the icon's picture stay as they were.
 */
namespace Quenvar.Art;

public enum GiftDayState { Coming, Next, Today, Taken }

/// <summary>One day's present and its states.</summary>
public sealed record GiftDayParts(int Number, bool IsSpecial, UiImage Card, UiText Title, UiImage Icon, UiText Amount, UiText Check)
{
    public void Show(GiftDayState state)
    {
        // && binds before ||, so a special day is bright while Coming, but once Taken it fades
        // like the others.
        bool isHighlighted = state is GiftDayState.Today or GiftDayState.Next, isTaken = state == GiftDayState.Taken,
            isBright = isHighlighted || IsSpecial && !isTaken;
        var (tone, edge) = isHighlighted ? (Style.Yellow, Rgba.White) : (Style.Purple, Style.Purple.Lip);
        var (borderWidth, lipHeight) = isHighlighted ? (8, 0) : (4, Style.CardLipHeight);
        var card = isBright ? new BoxLook(tone.Top, tone.Bottom, edge) { BorderWidth = borderWidth, LipHeight = lipHeight, Shine = 5 }
            : new BoxLook(isTaken ? Style.Well : Style.Card) { Edge = Style.Line, BorderWidth = borderWidth, LipHeight = lipHeight };
        // Strength 0 gives the shadow no opacity, so only Today and Next seem to float.
        Card.Box = (card with { Radius = Style.CardRadius }).Raised(6, 14, isHighlighted ? 0.4f : 0);
        var white = Style.Outlined(32, tone.Lip, 0.1f, 0.04f).Look;
        Title.Text = state == GiftDayState.Today ? "TODAY" : state == GiftDayState.Next ? "NEXT" : $"DAY {Number}";
        Title.Look = isBright ? white : new TextLook(Style.SoftInk);
        Amount.Look = isBright ? white : new TextLook(isTaken ? Style.Stone.Lip : Style.Ink);
        Icon.Alpha = isTaken ? 0.4f : 1;
        Check.Object.Active = isTaken;
    }
}
