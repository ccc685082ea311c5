namespace Quenvar.Art;

/// <summary>Light that turns behind a prize, in real time. Made by <see cref="Panels.Rays"/>.</summary>
public sealed class UiRays : UiGraphic
{
    /// <summary>Radians a second.</summary>
    const float Speed = 0.3f;

    Rgba _colour = Rgba.White;
    float _turn;

    public override Rgba Colour { get => _colour; set => Change(ref _colour, value); }

    protected override void OnFrame()
    {
        _turn = (_turn + Speed * Clock.RealDelta) % MathF.Tau;
        Redraw();
    }

    protected override void Paint(MarkList marks, Rect area, PressState press) =>
        marks.Rays(area.Centre, MathF.Max(area.Width, area.Height) / 2, _colour, _turn);
}
