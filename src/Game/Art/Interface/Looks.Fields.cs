/*
 * Puts together a text field and a tick box from the simpler pieces of Looks and hands back their
 * parts. The field is passive: its caller keeps the text and passes it to FieldParts.Show with the
 * selection whenever either changes. The tick box runs by itself, as a listener on its toggle
 * shows and hides the tick.
 */
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>What the player fills in.</summary>
public static partial class Looks
{
    /// <summary>A line to write in, with a hint while it is empty. Only the look: whoever reads the keys tells it what to show.</summary>
    public static FieldParts Field(SceneObject parent, string hint, int limit)
    {
        var ground = Box(parent, default, "Field");
        ground.TakesPointer = true;
        ground.Rect.Size = new(560, 112);
        var press = ground.Object.Add<UiButton>();
        // Insets of 34 at the left, where the caret is first placed too, and 130 at the right,
        // clear of the counter.
        var text = Text(ground.Object, hint, Style.Heading.At(42), Align.Left).Fill(34, 0, 130);
        var caret = Box(ground.Object, new BoxLook(Style.Blue.Bottom) { Radius = 3 }, "Caret").Place(Spot.Left, 34, 0, 6, 56);
        caret.Object.Add<Blinker>();
        var count = Text(ground.Object, "", Style.Small, Align.Right).Place(Spot.Right, -78, 0, 100, 40);
        var field = new FieldParts(press, ground, text, caret, count, hint, limit);
        // Gives the ground its look and hides the caret before anybody sees the field.
        field.Show("", isSelected: false);
        return field;
    }

    /// <summary>A box to tick, with what it means at its side.</summary>
    public static CheckParts Check(SceneObject parent, string text)
    {
        const float side = 72;
        UiToggle? toggle = null;
        var line = Part<UiImage>(parent, "Check", ground => ground.Color = Rgba.Clear);
        line.Rect.Height = 88;
        var box = Well(line.Object).Place(Spot.Left, side / 2, 0, side, side);
        var tick = Box(box.Object, new BoxLook(Style.Green.Top, Style.Green.Bottom, Style.Green.Lip) { Radius = 24, Lip = 6, Shine = 4 }, "Tick")
            .Fill();
        Text(tick.Object, $"{Symbols.Check}", Style.Plain.At(42)).Fill(bottom: 6);
        tick.Object.Active = false;
        // Starts 24 after the box, at 96, and wraps within the rest of the line.
        var label = Text(line.Object, text, Style.Body, Align.Left, wraps: true).Fill(side + 24);
        toggle = line.Object.Add<UiToggle>();
        // Hidden until the toggle reports a change; setting the tick's object directly would leave
        // the toggle's value behind.
        toggle.onValueChanged.Add(isOn => tick.Object.Active = isOn);
        return new(toggle, label);
    }
}

/// <summary>A line to write in.</summary>
public sealed record FieldParts(UiButton Press, UiImage Ground, UiText Text, UiImage Caret, UiText Count, string Hint, int Limit)
{
    /// <summary>
    /// Depends only on its arguments and the fixed Hint and Limit, so repeating a call does no
    /// harm.
    /// </summary>
    public void Show(string written, bool isSelected)
    {
        var (fill, edge, border) = isSelected ? (Style.Card, Style.Blue.Bottom, 7) : (Style.Well, Style.Line, 4);
        Ground.Box = new BoxLook(fill, fill, edge) { Radius = Style.KeyRadius, Border = border, Shine = -5 };
        (Text.Text, Text.Color) = written == "" && !isSelected ? (Hint, Style.SoftInk.Fade(0.7f)) : (written, Style.Ink);
        Caret.Object.Active = isSelected;
        // Moved even while hidden, so the caret is in place once the field is selected.
        Caret.Rect.AnchoredPosition = new(40 + Lettering.Width(written, Text.Layout.TypeSize), 0);
        Count.Text = isSelected ? $"{written.Length}/{Limit}" : "";
        // Length counts UTF-16 units, so an emoji may use up two or more of the limit.
        Count.Color = written.Length < Limit ? Style.SoftInk : Style.Red.Bottom;
    }
}

/// <summary>A box to tick.</summary>
public sealed record CheckParts(UiToggle Toggle, UiText Text);
