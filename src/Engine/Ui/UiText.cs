namespace Quenvar.Engine;

/// <summary>Written text. Understands the tags b, size, color, align, br, cspace, pos and sprite. Set by whoever has something to say.</summary>
public sealed class UiText : UiGraphic, IUiContent
{
    string _text = "";
    TextForm _form = new(36) { Align = Align.Centre };
    TextLook _look = new(Rgba.White);
    TextLayout? _layout;
    Vector2 _room;

    public string Text { get => _text; set => Set(ref _text, value ?? ""); }

    /// <summary>Type size in canvas units.</summary>
    public float Size { get => _form.Size; set => Set(ref _form, _form with { Size = value }); }

    /// <summary>If above 0, the type shrinks down to this size until the text fits into the rectangle.</summary>
    public float LeastSize { get => _form.LeastSize; set => Set(ref _form, _form with { LeastSize = value }); }

    public Align Align { get => _form.Align; set => Set(ref _form, _form with { Align = value }); }

    /// <summary>Whether long lines are broken at the rectangle's edge.</summary>
    public bool Wraps { get => _form.Wraps; set => Set(ref _form, _form with { Wraps = value }); }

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
                _layout = TextLayouts.Of(_text, _form with { Width = size.X, Height = size.Y });
                _room = size;
            }
            return _layout;
        }
    }

    public float MeasureWanted(int axis, float width) =>
        axis == 0 ? TextLayouts.Of(_text, _form).Size.X : TextLayouts.Of(_text, _form with { Width = width }).Size.Y;

    protected internal override void Paint(MarkList marks, Rect area, PressState press)
    {
        var look = press == PressState.Off ? _look with { Edge = ToStone(_look.Edge) } : _look;
        marks.Text(Layout, area, look);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        _layout = null;
        Rect.InvalidateSize();
    }
}
