namespace Quenvar.Art;

/// <summary>Light that turns behind a prize, in real time. Made by <see cref="Panels.AddRays"/>.</summary>
public sealed class UiRays : UiGraphic
{
    const float RadiansPerSecond = 0.3f;

    Rgba _colour = Rgba.White;
    float _turnRadians;

    public override Rgba Colour { get => _colour; set => Change(ref _colour, value); }

    protected override void OnFrame()
    {
        _turnRadians = (_turnRadians + RadiansPerSecond * Clock.RealDelta) % MathF.Tau;
        Redraw();
    }

    protected override void Paint(CanvasMarks marks, Rect area, PressState press) =>
        marks.AddRays(area.Centre, MathF.Max(area.Width, area.Height) / 2, _colour, _turnRadians);
}
