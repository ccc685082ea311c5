/*
 * Draws a text letter by letter along the top of a large circle. Paint has ArrangeLetters measure
 * the letters when the width differs from the last one laid, and PaintLetters then draws the
 * stored list twice, rims before fills.
 */
namespace Quenvar.Art;

/// <summary>Large letters on a wide arch, for the game's name. The text shrinks until it fits the element's width.</summary>
public sealed class UiArchedText : UiGraphic
{
    const float ArchRadius = 1500;

    readonly List<(TextLayout Letter, float TurnRadians)> _letters = [];
    TextStyle _style = Art.Style.Title;
    float _laidWidth;

    public string Text { get; set; } = "";

    public TextStyle TextStyle { get => _style; set => Change(ref _style, value); }

    public override Rgba Colour { get => _style.Look.Top; set => Change(ref _style, _style.In(value)); }

    protected override void Paint(CanvasMarks marks, Rect area, PressState press)
    {
        if (_laidWidth != area.Width) ArrangeLetters(area.Width);
        // All outlines first, or each would cover the letter before it.
        PaintLetters(marks, area, _style.Look with { Top = _style.Look.Top.WithOpacity(0), Bottom = _style.Look.Bottom.WithOpacity(0) });
        PaintLetters(marks, area, _style.Look with { RimShare = 0 });
    }

    void PaintLetters(CanvasMarks marks, Rect area, TextLook look)
    {
        var transform = marks.Transform;
        foreach (var (letter, turnRadians) in _letters)
        {
            // An angle of 0 lies at the area's centre, the top of the arch. At 0.2 radians a
            // letter sits about 298 to the right and 30 lower, and is turned clockwise to match.
            var at = area.Centre + new Vector2(MathF.Sin(turnRadians), MathF.Cos(turnRadians) - 1) * ArchRadius;
            marks.Transform = Matrix3x2.CreateRotation(-turnRadians) * Matrix3x2.CreateTranslation(at) * transform;
            marks.AddText(letter, Engine.Rect.Around(default, letter.Size.X, letter.Size.Y), look);
        }
        // Each letter replaced the transform, so the caller's is put back for later marks.
        marks.Transform = transform;
    }

    void ArrangeLetters(float width)
    {
        _letters.Clear();
        _laidWidth = width;
        // Min keeps the text from growing, and Max avoids dividing by zero for an empty text. Size
        // 100 measuring 800 in a width of 600 becomes 75.
        float size = MathF.Min(_style.Size, _style.Size * width / MathF.Max(1, TextLayouts.MeasureWidth(Text, _style.Size)));
        float pen = -TextLayouts.MeasureWidth(Text, size) / 2;
        foreach (char letter in Text)
        {
            string text = letter.ToString();
            float letterWidth = TextLayouts.MeasureWidth(text, size);
            // Arc length over radius gives the angle of the letter's middle: 300 / 1500 is 0.2.
            _letters.Add((TextLayouts.Of(text, new TextLayoutOptions(size)), (pen + letterWidth / 2) / ArchRadius));
            pen += letterWidth;
        }
    }
}
