namespace Quenvar.Engine;

/// <summary>Written text. Understands the tags b, size, color, align, br, cspace, pos and sprite. Set by whoever has something to say.</summary>
public sealed class UiText : UiGraphic, IUiContent
{
    /// <summary>Outline of what is written on things that have turned to stone, dark enough for times that are waited for.</summary>
    static readonly Rgba OffEdge = 0x6F7697;

    string _text = "";
    TextLayoutOptions _layoutOptions = new(36) { Alignment = TextAlignment.Centre };
    TextLook _look = new(Rgba.White);
    TextLayout? _layout;
    Vector2 _room;

    public string Text { get => _text; set => Set(ref _text, value ?? ""); }

    /// <summary>In canvas units.</summary>
    public float TypeSize { get => _layoutOptions.Size; set => Set(ref _layoutOptions, _layoutOptions with { Size = value }); }

    /// <summary>If above 0, the type shrinks down to this size until the text fits into the rectangle.</summary>
    public float MinTypeSize { get => _layoutOptions.MinSize; set => Set(ref _layoutOptions, _layoutOptions with { MinSize = value }); }

    public TextAlignment Alignment { get => _layoutOptions.Alignment; set => Set(ref _layoutOptions, _layoutOptions with { Alignment = value }); }

    /// <summary>Whether long lines are broken at the rectangle's edge.</summary>
    public bool Wraps { get => _layoutOptions.Wraps; set => Set(ref _layoutOptions, _layoutOptions with { Wraps = value }); }

    /// <summary>Colours, outline and shadow.</summary>
    public TextLook Look { get => _look; set => Change(ref _look, value); }

    /// <summary>Colour of the letters; the outline keeps its own.</summary>
    public override Rgba Colour { get => _look.Top; set => Change(ref _look, _look with { Top = value, Bottom = value }); }

    /// <summary>The text as it lies in the rectangle now.</summary>
    public TextLayout Layout
    {
        get
        {
            var size = Rect.Size;
            if (_layout is null || size != _room)
            {
                _layout = TextLayouts.Of(_text, _layoutOptions with { Width = size.X, Height = size.Y });
                _room = size;
            }
            return _layout;
        }
    }

    public float MeasureWanted(int axis, float width) => axis == UiAxis.Horizontal
        ? TextLayouts.Of(_text, _layoutOptions).Size.X
        : TextLayouts.Of(_text, _layoutOptions with { Width = width }).Size.Y;

    protected internal override void Paint(CanvasMarks marks, Rect area, PressState press)
    {
        var look = press == PressState.Off ? _look with { Edge = OffEdge with { A = _look.Edge.A } } : _look;
        marks.AddText(Layout, area, look);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        _layout = null;
        Rect.InvalidateSize();
    }
}
