/*
 * Builds a switch, a slider and a text field from boxes and texts, and returns them wired to the
 * components that run them. The methods here set sizes, looks and references; moving the knob,
 * handle and caret is left to SwitchToggle, UiSlider and UiTextField. Children added later lie
 * over earlier ones, so the order of the calls matters. The slider takes its looks from Gauges,
 * and a change there shows here too.
 */
namespace Quenvar.Art;

/// <summary>What the player sets or fills in.</summary>
public static class InputElements
{
    /// <summary>A switch whose knob slides over one of its two words when the value changes.</summary>
    public static SwitchToggle AddSwitch(SceneObject parent)
    {
        // These depend on the ground of 192 x 88: a knob 80 wide with its middle 52 from the
        // centre reaches to 92 of 96, which leaves the same rim of 4 as above and below it.
        const float knobSize = 80, slideDistance = 52, wordDistance = 38;
        return Scenes.Create("Switch", parent, made =>
        {
            var ground = made.Add<UiImage>(image =>
            {
                image.Box = new BoxLook(0xE4E4E4, Rgba.White, Rgba.White) { Radius = Style.PillRadius, Shine = -6 };
                image.Colour = Style.Stone.Bottom;
                image.TouchMargin = 20;
            });
            ground.Rect.Size = new(192, 88);
            made.Add<UiToggle>();
            Elements.AddText(made, "ON", Style.Plain.Sized(27)).Place(Anchor.Middle, -wordDistance, 0, 90, 60);
            Elements.AddText(made, "OFF", Style.Plain.Sized(27)).Place(Anchor.Middle, wordDistance, 0, 90, 60);
            // Comes after both words so that it covers one of them. It starts at the left, over
            // ON, so that OFF can be read.
            var knob = Elements.AddBox(made, (Style.White.Box with { Radius = Style.PillRadius, LipHeight = 6 }).Raised(4, 6), "Knob");
            knob.Place(Anchor.Middle, -slideDistance, 0, knobSize, knobSize);
            return made.Add<SwitchToggle>(it =>
            {
                it.uiHandleRectTransform = knob.Rect;
                it.backgroundActiveColor = Style.Green.Bottom;
                it.handleActiveColor = Rgba.White;
            });
        });
    }

    /// <summary>A number between two limits, chosen by dragging.</summary>
    public static UiSlider AddSlider(SceneObject parent, Tone tone)
    {
        var slider = Scenes.Create("Slider", parent, made =>
        {
            made.Add<UiImage>(image =>
            {
                image.Box = Gauges.GroundLook;
                // The handle, 84 high on a bar of 44, stands out by 20 above and below; a margin
                // of 30 takes in presses there as well.
                image.TouchMargin = 30;
            });
            return made.Add<UiSlider>();
        });
        slider.Rect.Size = new(480, 44);
        slider.Bar = Elements.AddBox(slider.Object, Gauges.FillLookOf(tone), "Fill").Fill(5, 5, 5, 5);
        var handle = Elements.AddBox(slider.Object, (Style.White.Box with { Radius = Style.PillRadius, LipHeight = 8 }).Raised(5, 8), "Handle");
        slider.Handle = handle.Place(Anchor.Left, 0, 0, 80, 84).Rect;
        return slider;
    }

    /// <summary>A line to write in, with a hint while it is empty. At its end there is room for a short word of its owner.</summary>
    public static TextFieldParts AddField(SceneObject parent, string hint, int maxCharacters)
    {
        var ground = Elements.AddBox(parent, default, "Field");
        ground.TakesPointer = true;
        ground.Rect.Size = new(560, 112);
        var type = Style.Heading.Sized(42);
        var written = Elements.AddText(ground.Object, "", type, TextAlignment.Left).Fill(34, 0, 130);
        var caret = Elements.AddBox(written.Object, new BoxLook(Style.Blue.Bottom) { Radius = 3 }, "Caret").Place(Anchor.Left, 0, 0, 6, 56);
        caret.Object.Add<Blinker>();
        var field = ground.Object.Add<UiTextField>(it =>
        {
            it.MaxCharacters = maxCharacters;
            it.ShownText = written;
            // Has the same insets as the written text, so that the first letter appears where the
            // hint began. The 130 at the right is kept for the owner's word, which spans 28 to 128
            // from that end.
            it.Hint = Elements.AddText(ground.Object, hint, type.In(Style.SoftInk.WithOpacity(0.7f)), TextAlignment.Left).Fill(34, 0, 130).Object;
            it.Caret = caret.Rect;
        });
        // The ground was made with an empty look, so it is painted once here; from then on the two
        // events change it.
        Paint(isSelected: false);
        field.onSelect.Add(_ => Paint(isSelected: true));
        field.onDeselect.Add(_ => Paint(isSelected: false));
        return new(field, ground, Elements.AddText(ground.Object, "", Style.Small, TextAlignment.Right).Place(Anchor.Right, -78, 0, 100, 40));

        void Paint(bool isSelected)
        {
            var (fill, edge, border) = isSelected ? (Style.Card, Style.Blue.Bottom, 7) : (Style.Well, Style.Line, 4);
            ground.Box = new BoxLook(fill, fill, edge) { Radius = Style.ButtonRadius, BorderWidth = border, Shine = -5 };
        }
    }
}
