namespace Quenvar.Art;

/// <summary>Writes on a gauge how full it is and lets its stripes run, in real time. Made by <see cref="Gauges.AddLoadingBar"/>.</summary>
sealed class GaugeAnimator : Component
{
    const float StripeSpeed = 60;

    public GaugeParts Gauge = null!;
    int _shownPercent = -1;

    protected override void OnFrame()
    {
        var fill = Gauge.Fill;
        if (fill.Box is { } look) fill.Box = look with { StripePhase = (look.StripePhase - StripeSpeed * Clock.RealDelta) % look.StripeWidth };
        int percent = (int)(fill.FillShare * 100 + 0.5f);
        if (percent == _shownPercent) return;
        _shownPercent = percent;
        Gauge.Text.Text = $"{percent}%";
    }
}
