namespace Quenvar.Engine;

/// <summary>Base of what can be seen. The canvas asks it for its marks whenever something on that canvas has changed.</summary>
public abstract class UiGraphic : UiPart
{
    float _alpha = 1;
    Rgba _tint = Rgba.White;

    /// <summary>Opacity of the whole element, rims and shadows included.</summary>
    public float Alpha { get => _alpha; set => Change(ref _alpha, value); }

    /// <summary>Multiplies everything that the element shows, for whoever darkens or recolours it without touching its own colour.</summary>
    public Rgba Tint { get => _tint; set => Change(ref _tint, value); }

    /// <summary>Whether the element catches presses, however transparent it is.</summary>
    public bool TakesPointer { get; set; }

    /// <summary>Units around the rectangle that count as touched, too.</summary>
    public float TouchMargin { get; set; }

    /// <summary>The element's own colour, without its opacity; tweens and themes change it.</summary>
    public abstract Rgba Colour { get; set; }

    /// <summary>Adds marks for the rectangle, which lies round the element's pivot.</summary>
    protected internal abstract void Paint(CanvasMarks marks, Rect area, PressState press);

    /// <summary>A colour turned to stone, for things that can't be used.</summary>
    protected static Rgba ToStone(Rgba colour)
    {
        const float darkLuminance = 0.38f, range = 0.38f;
        Vector4 dark = ((Rgba)0x949BB4).ToVector(), light = ((Rgba)0xDADDE8).ToVector();
        float luminance = (0.3f * colour.R + 0.59f * colour.G + 0.11f * colour.B) / 255;
        return Rgba.From(dark + (light - dark) * (luminance - darkLuminance) / range) with { A = colour.A };
    }
}
