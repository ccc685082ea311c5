namespace Quenvar.Engine;

/// <summary>Everything one canvas shows, back to front, ready to be drawn with one call.
/// Its canvas clears and refills it after changes; that allocates nothing once it has grown.</summary>
public sealed class CanvasMarks
{
    CanvasMark[] _marks = new CanvasMark[256];
    Matrix3x2 _transform = Matrix3x2.Identity;
    Vector2 _scale = Vector2.One;
    float _evenScale = 1, _turnRadians;

    public int Count { get; private set; }
    public ReadOnlySpan<CanvasMark> Marks => _marks.AsSpan(0, Count);

    /// <summary>How opaque the following marks are, from 0 to 1.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Multiplies the colours of the following marks.</summary>
    public Rgba Tint { get; set; } = Rgba.White;

    /// <summary>The part of the canvas that the following marks may show in; in the canvas's own units.</summary>
    public Rect Clip { get; set; } = Rect.Everywhere;

    /// <summary>Over how many units marks fade at the clip's top and bottom; 0 cuts sharply.</summary>
    public float ClipFadeDistance { get; set; }

    /// <summary>Leads from the units of the following marks to the canvas: place, turn and scale. Shapes stay round under unequal scales.</summary>
    public Matrix3x2 Transform
    {
        get => _transform;
        set
        {
            _transform = value;
            var (across, up) = (new Vector2(value.M11, value.M12), new Vector2(value.M21, value.M22));
            _scale = new(across.Length(), value.GetDeterminant() < 0 ? -up.Length() : up.Length());
            _evenScale = MathF.Min(_scale.X, MathF.Abs(_scale.Y));
            _turnRadians = MathF.Atan2(across.Y, across.X);
        }
    }

    public void Clear()
    {
        Count = 0;
        Alpha = 1;
        Tint = Rgba.White;
        Clip = Rect.Everywhere;
        ClipFadeDistance = 0;
        Transform = Matrix3x2.Identity;
    }

    public void AddBox(in Rect area, in BoxLook look, in Fill fill = default)
    {
        var shown = CutToFill(area, fill, MathF.Min(area.Width, MathF.Min(area.Height, 2 * look.Radius)));
        if (shown.Width <= 0 || shown.Height <= 0) return;
        Add(CanvasMarkKind.Box, shown, look.TurnRadians, fill, new CanvasMark
        {
            Form = _evenScale * new Vector4(
                MathF.Min(look.Radius, MathF.Min(shown.Width, shown.Height) / 2), look.BorderWidth, look.LipHeight, look.Shine),
            ShadowTurnKind = new(look.ShadowDrop * _evenScale, look.ShadowBlur * _evenScale, 0, 0),
            Extra = new(look.StripeWidth * _evenScale, look.StripePhase * _evenScale, look.NotchDepth * _evenScale, 0),
            Top = look.Top, Bottom = look.Bottom, Edge = look.Edge, ShadowColour = look.ShadowColour,
        });
    }

    /// <summary>Twelve rays round a point that fade towards their ends.</summary>
    public void AddRays(Vector2 centre, float radius, Rgba colour, float turnRadians = 0) =>
        Add(CanvasMarkKind.Rays, Rect.Around(centre, radius * 2, radius * 2), turnRadians, default, new CanvasMark { Top = colour });

    /// <summary>Stretches the picture over the area; pass an area of its <see cref="Engine.Picture.Aspect"/> to keep its shape.</summary>
    public void AddPicture(Picture picture, in Rect area, in PictureLook look, in Fill fill = default)
    {
        if (picture.Source is null || area.Width <= 0 || area.Height <= 0) return;
        float margin = (1 / Pictures.FillShare - 1) / 2;
        var shown = CutToFill(area, fill, 0);
        if (shown.Width <= 0 || shown.Height <= 0) return;
        // A picture cut by its fill ends at the cut; all other sides keep the margin for rims and shadows.
        float left = shown.X > area.X ? 0 : margin, right = shown.Right < area.Right ? 0 : margin;
        float bottom = shown.Y > area.Y ? 0 : margin, top = shown.Top < area.Top ? 0 : margin;
        var quad = Rect.Between(
            new(shown.X - left * area.Width, shown.Y - bottom * area.Height), new(shown.Right + right * area.Width, shown.Top + top * area.Height));
        var cell = Rect.Around(area.Centre, area.Width / Pictures.FillShare, area.Height / Pictures.FillShare);
        var spot = Pictures.GiveSpot(picture);
        float side = Pictures.CellSize, reach = MathF.Min(cell.Width, cell.Height) * Pictures.ReachShare;
        Add(CanvasMarkKind.Picture, quad, look.TurnRadians, fill, new CanvasMark
        {
            Form = new Vector4(reach, look.RimWidth, look.ShadowDrop, MathF.Min(look.ShadowBlur, reach - look.RimWidth - 1)) * _evenScale,
            Extra = new(spot.X + (quad.X - cell.X) / cell.Width * side, spot.Y + (cell.Top - quad.Top) / cell.Height * side,
                spot.X + (quad.Right - cell.X) / cell.Width * side, spot.Y + (cell.Top - quad.Y) / cell.Height * side),
            Top = look.Tint, Bottom = look.Veil, Edge = look.Edge, ShadowColour = look.ShadowColour,
        });
    }

    /// <summary>Writes a text from the area's left edge on, at half its height.</summary>
    public void AddText(TextLayout layout, in Rect area, in TextLook look)
    {
        var corner = new Vector2(area.X, area.Centre.Y - layout.CapitalsMiddle);
        // The outlines of the whole text go first, so that none lies over the letter before it.
        if (look.RimShare > 0)
            foreach (ref readonly var glyph in layout.Glyphs) AddLetter(glyph, corner, look, look.RimShare, look.DropShare);
        foreach (ref readonly var glyph in layout.Glyphs)
            if (glyph.Picture is { } picture) AddInlinePicture(glyph, picture, corner);
            else AddLetter(glyph, corner, look, 0, 0);
    }

    void AddInlinePicture(in PlacedGlyph placed, Picture picture, Vector2 corner)
    {
        float middle = placed.Y + Glyphs.CapitalHeightShare * placed.Size / 2;
        AddPicture(picture, Rect.Around(corner + new Vector2(placed.X + placed.Size / 2, middle), placed.Size, placed.Size), new(Rgba.White));
    }

    void AddLetter(in PlacedGlyph placed, Vector2 corner, in TextLook look, float rimShare, float dropShare)
    {
        if (placed.Glyph is not { } glyph) return;
        // Only as much of the glyph's margin as the outline needs: small marks are cheap marks.
        float size = placed.Size, spare = MathF.Max(0, Glyphs.ReachShare - rimShare - dropShare - 0.03f), cut = spare * Glyphs.SheetTypeSize;
        var place = corner + new Vector2(placed.X + glyph.Left * size, placed.Y + glyph.Bottom * size);
        var quad = new Rect(place.X, place.Y, glyph.Width * size, glyph.Height * size).Inset(spare * size);
        float aboveCapitals = quad.Centre.Y - corner.Y - placed.Y - Glyphs.CapitalHeightShare / 2 * size;
        Add(CanvasMarkKind.Letter, quad, 0, default, new CanvasMark
        {
            Form = new Vector4(Glyphs.ReachShare * size, rimShare * size, dropShare * size, aboveCapitals) * _evenScale,
            ShadowTurnKind = new(size * _evenScale, 0, 0, 0),
            Extra = glyph.Spot + new Vector4(cut, cut, -cut, -cut),
            Top = placed.Colour ?? look.Top, Bottom = placed.Colour ?? look.Bottom, Edge = look.Edge, ShadowColour = look.Edge,
        });
    }

    /// <summary>The part of an area that a fill shows, but no less than a minimum, below which round ends would overlap.</summary>
    static Rect CutToFill(in Rect area, in Fill fill, float min)
    {
        if (fill.Kind == FillKind.Whole) return area;
        if (fill.Share <= 0) return default;
        if (fill.Kind == FillKind.Radial) return area; // the shader cuts it
        float share = MathF.Min(1, fill.Share);
        if (fill.Kind == FillKind.Horizontal)
        {
            float width = MathF.Max(min, area.Width * share);
            return area with { Width = width };
        }
        float height = MathF.Max(min, area.Height * share);
        return area with { Height = height };
    }

    void Add(CanvasMarkKind kind, in Rect area, float turnRadians, in Fill fill, CanvasMark mark)
    {
        var centre = Vector2.Transform(area.Centre, _transform);
        float width = area.Width / 2 * _scale.X, height = area.Height / 2 * MathF.Abs(_scale.Y);
        if (width <= 0 || height <= 0 || Alpha <= 0 || Clip.Width <= 0 || Clip.Height <= 0) return;
        float reach = width + height + mark.ShadowTurnKind.Y + MathF.Abs(mark.ShadowTurnKind.X);
        bool isCutOff = centre.X + reach < Clip.X || centre.X - reach > Clip.Right || centre.Y + reach < Clip.Y || centre.Y - reach > Clip.Top;
        if (isCutOff) return;
        mark.Area = new(centre, width, height);
        mark.ShadowTurnKind.Z = _turnRadians + turnRadians;
        mark.ShadowTurnKind.W = (int)kind;
        mark.Clip = new(Clip.X, Clip.Y, Clip.Right, Clip.Top);
        if (_scale.Y < 0 && kind != CanvasMarkKind.Box) (mark.Extra.Y, mark.Extra.W) = (mark.Extra.W, mark.Extra.Y); // mirrored
        if (fill is { Kind: FillKind.Radial, Share: < 1 })
        {
            var (sin, cos) = MathF.SinCos(fill.Share * MathF.Tau);
            mark.Sweep = new(sin, cos, 1, 0);
        }
        mark.Sweep.W = ClipFadeDistance;
        mark.Top = Recoloured(mark.Top);
        mark.Bottom = Recoloured(mark.Bottom);
        mark.Edge = Recoloured(mark.Edge);
        mark.ShadowColour = Recoloured(mark.ShadowColour);
        if (Count == _marks.Length) Array.Resize(ref _marks, Count * 2);
        _marks[Count++] = mark;
    }

    /// <summary>A mark's own colour with the present tint and opacity.</summary>
    Rgba Recoloured(Rgba colour)
    {
        var tinted = colour.Times(Tint);
        return Alpha < 1 ? tinted with { A = (byte)(tinted.A * Alpha) } : tinted;
    }
}
