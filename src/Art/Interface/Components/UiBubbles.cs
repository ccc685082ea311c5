/*
 * Draws bubbles without storing any state for them: each paint works out their places from index
 * and real time, and OnFrame asks for a new paint every frame.
 */
namespace Quenvar.Art;

/// <summary>Soap bubbles that rise along both sides of the element, in real time.</summary>
public sealed class UiBubbles : UiGraphic
{
    const int BubbleCount = 16;
    const float RiseSpeed = 60, SwayDistance = 14;

    static readonly BoxLook
        Skin = new(Rgba.White.WithOpacity(0.12f), Rgba.White.WithOpacity(0.35f), Rgba.White.WithOpacity(0.67f)) { Radius = Art.Style.PillRadius,
            BorderWidth = 4 },
        Gleam = new(Rgba.White.WithOpacity(0.86f)) { Radius = Art.Style.PillRadius, TurnRadians = 0.6f };

    Rgba _colour = Rgba.White;

    public override Rgba Colour { get => _colour; set => Change(ref _colour, value); }

    protected override void OnFrame() => Redraw();

    protected override void Paint(CanvasMarks marks, Rect area, PressState press)
    {
        // The remainder keeps the number small enough for a float to stay precise. The extra 200
        // lets bubbles wrap round 100 beyond either edge, out of the area, as the largest has a
        // radius of 62.
        float seconds = (float)(Clock.RealTime % 3600), range = area.Height + 200;
        for (int i = 0; i < BubbleCount; i++)
        {
            float size = 40 + i * 37 % 90, aside = i * 97 % 260 + MathF.Sin(seconds + i) * SwayDistance;
            // Even bubbles keep to the left edge, odd ones to the right.
            float x = i % 2 == 0 ? area.X + aside : area.Right - aside, y = area.Y - 100 + (i * 431 + seconds * RiseSpeed) % range;
            marks.AddBox(Engine.Rect.Around(new(x, y), size, size), Skin);
            marks.AddBox(Engine.Rect.Around(new(x - size * 0.2f, y + size * 0.22f), size * 0.2f, size * 0.14f), Gleam);
        }
    }
}
