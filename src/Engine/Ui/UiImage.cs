namespace Quenvar.Engine;

/// <summary>A picture, a painted box, or a plain rectangle if it has neither. Set up by whoever builds the screen.</summary>
public sealed class UiImage : UiGraphic
{
    /// <summary>How far the lip stays visible under a pressed button.</summary>
    const float PressedLipHeight = 4;

    static readonly Rgba DisabledColour = ((Rgba)0xBCC1D3) with { A = 190 };

    Picture? _picture;
    BoxLook? _box;
    PictureLook _look = new(Rgba.White);
    Rgba _colour = Rgba.White;
    FillKind _fillKind;
    float _fillShare = 1;
    bool _keepsAspect;

    public UiImage() => TakesPointer = true;

    public Picture? Picture { get => _picture; set => Change(ref _picture, value); }

    /// <summary>The painted box: a rounded one, a button, a pill. The picture, if there is one, stands on it.</summary>
    public BoxLook? Box { get => _box; set => Change(ref _box, value); }

    /// <summary>Rim and shadow of the picture.</summary>
    public PictureLook PictureLook { get => _look; set => Change(ref _look, value); }

    /// <summary>Multiplies the picture's and the box's own colours; white leaves them as they are.</summary>
    public override Rgba Colour { get => _colour; set => Change(ref _colour, value); }

    /// <summary>In which way <see cref="FillShare"/> shows only a part.</summary>
    public FillKind FillKind { get => _fillKind; set => Change(ref _fillKind, value); }

    /// <summary>The part of the image that shows, from 0 to 1.</summary>
    public float FillShare { get => _fillShare; set => Change(ref _fillShare, Math.Clamp(value, 0, 1)); }

    /// <summary>Whether the picture keeps its shape and is centred instead of being stretched.</summary>
    public bool KeepsAspect { get => _keepsAspect; set => Change(ref _keepsAspect, value); }

    protected internal override void Paint(CanvasMarks marks, Rect area, PressState press)
    {
        if (_colour.A == 0) return;
        var fill = new Fill(_fillKind, _fillShare);
        if (_box is { } box) PaintBox(marks, area, Coloured(box, _colour), fill, press);
        else if (_picture is null) marks.AddBox(area, new BoxLook(press == PressState.Off ? ToStone(_colour) : _colour), fill);
        if (_picture is null) return;

        var look = _look with { Tint = _look.Tint.Times(_colour) };
        if (press == PressState.Off) look = look with { Veil = DisabledColour, ShadowColour = default };
        marks.AddPicture(_picture, _keepsAspect ? Fitted(area, _picture.Aspect) : area, look, fill);
    }

    /// <summary>A pressed button sinks onto its lip, loses its shine and most of its shadow.</summary>
    static void PaintBox(CanvasMarks marks, Rect area, BoxLook look, Fill fill, PressState press)
    {
        if (press == PressState.Off)
            look = look with { Top = ToStone(look.Top), Bottom = ToStone(look.Bottom), Edge = ToStone(look.Edge), Shine = 0 };
        else if (press != PressState.Up && look.LipHeight > PressedLipHeight)
        {
            float sunk = look.LipHeight - PressedLipHeight;
            area = area with { Y = press == PressState.Lowered ? area.Y + sunk : area.Y, Height = area.Height - sunk };
            look = look with { LipHeight = PressedLipHeight, Shine = 0, ShadowDrop = look.ShadowDrop * 0.4f, ShadowBlur = look.ShadowBlur * 0.4f };
        }
        marks.AddBox(area, look, fill);
    }

    /// <summary>How far what stands on the face sinks with it.</summary>
    internal float SinkDepth => _box is { LipHeight: > PressedLipHeight } box ? box.LipHeight - PressedLipHeight : 0;

    static Rect Fitted(Rect area, float aspect) => area.Width > area.Height * aspect
        ? Engine.Rect.Around(area.Centre, area.Height * aspect, area.Height)
        : Engine.Rect.Around(area.Centre, area.Width, area.Width / aspect);

    static BoxLook Coloured(BoxLook look, Rgba colour) => colour == Rgba.White ? look : look with
    {
        Top = look.Top.Times(colour), Bottom = look.Bottom.Times(colour), Edge = look.Edge.Times(colour),
        ShadowColour = look.ShadowColour with { A = (byte)(look.ShadowColour.A * colour.A / 255) },
    };
}
