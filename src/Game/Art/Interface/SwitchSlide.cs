/*
 * Eases a toggle's knob, ground colours and word between off (0) and on (1). Enabling jumps
 * straight to the current value; later frames step towards it and stop redrawing on arrival.
 * Toggle, Ground, Knob and Text must be set before enabling, which already draws.
 */
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>Shows the value of a switch. Works every frame, in real time, until the knob has arrived; made by <see cref="Looks.Switch"/>.</summary>
sealed class SwitchSlide : Component
{
    const float Seconds = 0.12f, KnobMargin = 4;

    public UiToggle Toggle = null!;
    public UiImage Ground = null!, Knob = null!;
    public UiText Text = null!;
    float _slide = -1;

    protected override void OnEnable() => Show(Toggle.Value ? 1 : 0);

    protected override void OnFrame()
    {
        float goal = Toggle.Value ? 1 : 0;
        if (_slide != goal) Show(Numbers.MoveTowards(_slide, goal, Clock.RealDelta / Seconds));
    }

    void Show(float slide)
    {
        _slide = slide;
        Rgba top = Rgba.Blend(Style.Stone.Lip, Style.Green.Lip, slide), bottom = Rgba.Blend(Style.Stone.Bottom, Style.Green.Bottom, slide);
        Ground.Box = new BoxLook(top, bottom, bottom) { Radius = Style.Pill, Shine = -6 };
        // A toggle of 192 by 88 gives a knob of 80 that moves 52 either way, keeping KnobMargin at
        // the ends.
        float height = Toggle.Rect.Height, side = height - 2 * KnobMargin, way = (Toggle.Rect.Width - height) / 2;
        Knob.Place(Spot.Middle, (slide * 2 - 1) * way, 0, side, side);
        Text.Text = slide > 0.5f ? "ON" : "OFF";
        Text.Rect.AnchoredPosition = new((slide > 0.5f ? -1 : 1) * height * 0.42f, 0);
    }
}
