/*
 * Builds the controls for settings and forms below a given parent and returns the component or the
 * parts the caller works with. Switch, Slider and Check hold their value in a toggle or slider
 * component, and Check shows it through a listener. Field holds no text: FieldParts.Show draws
 * what it is given, so it has to be called again after each change of the text or the selection.
 */
using PlovikStudio.UIElements;
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>What the player sets or fills in.</summary>
public static class Inputs
{
    /// <summary>A switch whose knob slides over one of its two words when the value changes.</summary>
    public static SwitchToggle Switch(SceneObject parent)
    {
        // The knob's centre moves between -52 and 52. With half its width of 40 it reaches 92 of
        // the ground's 96, which leaves a rim of 4, the same as above and below it.
        const float side = 80, way = 52, wordPlace = 38;
        return Scenes.Create("Switch", parent, made =>
        {
            var ground = made.Add<UiImage>(image =>
            {
                image.Box = new BoxLook(0xE4E4E4, Rgba.White, Rgba.White) { Radius = Style.Pill, Shine = -6 };
                image.Color = Style.Stone.Bottom;
                image.TouchMargin = 20;
            });
            ground.Rect.Size = new(192, 88);
            made.Add<UiToggle>();
            Looks.Text(made, "ON", Style.Plain.At(27)).Place(Spot.Middle, -wordPlace, 0, 90, 60);
            Looks.Text(made, "OFF", Style.Plain.At(27)).Place(Spot.Middle, wordPlace, 0, 90, 60);
            var knob = Looks.Box(made, (Style.White.Box with { Radius = Style.Pill, Lip = 6 }).Raised(4, 6), "Knob");
            // Starts at the left, over "ON", so that "OFF" stays readable: the word left uncovered
            // names the state.
            knob.Place(Spot.Middle, -way, 0, side, side);
            return made.Add<SwitchToggle>(it =>
            {
                it.uiHandleRectTransform = knob.Rect;
                it.backgroundActiveColor = Style.Green.Bottom;
                it.handleActiveColor = Rgba.White;
            });
        });
    }

    /// <summary>A number between two limits, chosen by dragging.</summary>
    public static UiSlider Slider(SceneObject parent, Tone tone)
    {
        var slider = Scenes.Create("Slider", parent, made =>
        {
            made.Add<UiImage>(image =>
            {
                image.Box = Gauges.Ground;
                // The handle is 84 high on a bar of 44, so the touch area has to reach beyond the
                // bar.
                image.TouchMargin = 30;
            });
            return made.Add<UiSlider>();
        });
        slider.Rect.Size = new(480, 44);
        // Bar and handle hang below the slider's own object, so they can be made only once it
        // exists. Limits and value are left to the caller.
        slider.Bar = Looks.Box(slider.Object, Gauges.Fill(tone), "Fill").Fill(5, 5, 5, 5);
        var handle = Looks.Box(slider.Object, (Style.White.Box with { Radius = Style.Pill, Lip = 8 }).Raised(5, 8), "Handle");
        slider.Handle = handle.Place(Spot.Left, 0, 0, 80, 84).Rect;
        return slider;
    }

    /// <summary>A box to tick, with what it means at its side.</summary>
    public static CheckParts Check(SceneObject parent, string text)
    {
        const float side = 72;
        // The toggle sits on this clear line and not on the box, so the control spans the label as
        // well.
        var line = Looks.Part<UiImage>(parent, "Check", ground => ground.Color = Rgba.Clear);
        line.Rect.Height = 88;
        // Place counts to the centre, so half the side sets the box flush with the left edge.
        var box = Looks.Well(line.Object).Place(Spot.Left, side / 2, 0, side, side);
        var tick = Looks.Box(box.Object, Style.Green.Box with { Radius = 24, Lip = 6, Shine = 4 }, "Tick")
            .Fill();
        Looks.Text(tick.Object, $"{Symbols.Check}", Style.Plain.At(42)).Fill(bottom: 6);
        tick.Object.Active = false;
        var label = Looks.Text(line.Object, text, Style.Body, Align.Left, wraps: true).Fill(side + 24);
        var toggle = line.Object.Add<UiToggle>();
        // The tick follows this event alone. It starts hidden, so a toggle that is switched on
        // without raising the event would show no tick.
        toggle.onValueChanged.Add(isOn => tick.Object.Active = isOn);
        return new(toggle, label);
    }

    /// <summary>A line to write in, with a hint while it is empty. Only the look: whoever reads the keys tells it what to show.</summary>
    public static FieldParts Field(SceneObject parent, string hint, int limit)
    {
        // The empty look is only a start; the call of Show below gives the box its first real one.
        var ground = Looks.Box(parent, default, "Field");
        ground.TakesPointer = true;
        ground.Rect.Size = new(560, 112);
        var press = ground.Object.Add<UiButton>();
        // The 130 at the right keeps room for the counter, which takes up 28 to 128 from that
        // edge.
        var text = Looks.Text(ground.Object, hint, Style.Heading.At(42), Align.Left).Fill(34, 0, 130);
        var caret = Looks.Box(ground.Object, new BoxLook(Style.Blue.Bottom) { Radius = 3 }, "Caret").Place(Spot.Left, 34, 0, 6, 56);
        caret.Object.Add<Blinker>();
        var count = Looks.Text(ground.Object, "", Style.Small, Align.Right).Place(Spot.Right, -78, 0, 100, 40);
        var field = new FieldParts(press, ground, text, caret, count, hint, limit);
        field.Show("", isSelected: false);
        return field;
    }
}

/// <summary>A box to tick.</summary>
public sealed record CheckParts(UiToggle Toggle, UiText Text);

/// <summary>A line to write in.</summary>
public sealed record FieldParts(UiButton Press, UiImage Ground, UiText Text, UiImage Caret, UiText Count, string Hint, int Limit)
{
    /// <summary>
    /// Sets everything that depends on the state, so calls may come in any order. The text must not
    /// be null, as its length is read even when no counter shows.
    /// </summary>
    public void Show(string written, bool isSelected)
    {
        var (fill, edge, border) = isSelected ? (Style.Card, Style.Blue.Bottom, 7) : (Style.Well, Style.Line, 4);
        Ground.Box = new BoxLook(fill, fill, edge) { Radius = Style.KeyRadius, Border = border, Shine = -5 };
        // A selected empty field shows no hint, only the caret.
        bool showsHint = written == "" && !isSelected;
        Text.Text = showsHint ? Hint : written;
        Text.Color = showsHint ? Style.SoftInk.Fade(0.7f) : Style.Ink;
        Caret.Object.Active = isSelected;
        // Measures what was written, not the hint, at the size the text is drawn in. 40 is the
        // text's inset of 34 and 6 more, where the caret stands for an empty text.
        Caret.Rect.AnchoredPosition = new(40 + Lettering.Width(written, Text.Layout.TypeSize), 0);
        Count.Text = isSelected ? $"{written.Length}/{Limit}" : "";
        // Turns red on reaching the limit, not beyond it: with a limit of 12, 11 is soft and 12
        // red. Nothing is cut off here, so the caller has to keep to the limit.
        Count.Color = written.Length < Limit ? Style.SoftInk : Style.Red.Bottom;
    }
}
