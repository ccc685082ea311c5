/*
 * Repaints every piece on each call, so the count may also fall: 2 of 5 fills pieces 0 and 1,
 * empties the rest and writes 2/5 if there is a Text.
 */
namespace Quenvar.Art;

/// <summary>A row of pieces, the first of them filled.</summary>
public sealed record StepsParts(UiRow Row, UiImage[] Pieces, UiText? Text = null)
{
    static readonly BoxLook EmptyLook = new((Rgba)0xE3D8CC) { Radius = 9, Shine = -4 };

    public void Show(int filled, Tone tone)
    {
        var full = new BoxLook(tone.Top, tone.Bottom, tone.Bottom) { Radius = 9, Shine = 3 };
        if (Text) Text.Text = $"{filled}/{Pieces.Length}";
        for (int i = 0; i < Pieces.Length; i++) Pieces[i].Box = i < filled ? full : EmptyLook;
    }
}
