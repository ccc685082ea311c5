namespace Quenvar.Engine;

/// <summary>What one look does to the colours of a thing; the numbers go from 0 to 1.</summary>
/// <param name="Veil">A colour that lies over them, as thick as it is opaque: dust, primer.</param>
/// <param name="StainShare">How much is spattered with mud.</param>
/// <param name="FoamShare">How much hides under foam, which stands out a little.</param>
/// <param name="Wetness">How wet it is, which makes it darker and shining.</param>
/// <param name="HoleShare">How much is worn through, down to <see cref="Surface.HoleColour"/>.</param>
public readonly record struct SurfaceLook(Rgba Veil, float StainShare = 0, float FoamShare = 0, float Wetness = 0, float HoleShare = 0)
{
    /// <summary>The look that leaves the thing as it is.</summary>
    public static readonly SurfaceLook Plain = new(Rgba.Clear);
}

/// <summary>
/// What a <see cref="MeshView"/> wears to look different from place to place. The layer lies over the model as seen from above and tells
/// which look shows where; views of one thing can share it. The game paints the layer and sets the dents, the painter of the world reads them.
/// </summary>
public sealed class Surface
{
    readonly Vector4[] _ownVeils = new Vector4[PaintLayer.LookCount];
    Matrix4x4 _veils, _effects, _dents;

    /// <param name="looks">A look for each number that the layer knows, in that order; those not given are plain.</param>
    public Surface(PaintLayer layer, params ReadOnlySpan<SurfaceLook> looks)
    {
        Layer = layer;
        for (int i = 0; i < looks.Length; i++)
        {
            _veils[i] = _ownVeils[i] = Multiplied(looks[i].Veil);
            _effects[i] = new(looks[i].StainShare, looks[i].FoamShare, looks[i].Wetness, looks[i].HoleShare);
        }
    }

    public PaintLayer Layer { get; }

    /// <summary>A picture on the parts that take the view's first colour, as seen from above with +x at the right.</summary>
    public PixelSource? Pattern { get; init; }

    /// <summary>The colour that shows through holes.</summary>
    public Rgba HoleColour { get; init; } = 0x6B5A72;

    /// <summary>A row for each look, with its veil multiplied by its opacity.</summary>
    public ref readonly Matrix4x4 Veils => ref _veils;

    /// <summary>A row for each look, with its stains, foam, wet and holes.</summary>
    public ref readonly Matrix4x4 Effects => ref _effects;

    /// <summary>A row for each dent, with its middle on the model and its depth.</summary>
    public ref readonly Matrix4x4 Dents => ref _dents;

    public bool HasDents => _dents != default;

    /// <summary>Whether foam lies anywhere.</summary>
    public bool HasFoam => Shows((_, effects) => effects.Y > 0);

    /// <summary>Whether the thing looks just as it would without a surface: then it can be drawn like all others, which is cheaper.</summary>
    public bool IsPlain => Pattern is null && !HasDents && !Shows((veil, effects) => veil != default || effects != default);

    /// <summary>Lays a colour over one look, wherever that shows; a clear one takes it away.</summary>
    public void Cover(int look, Rgba colour)
    {
        var cover = Multiplied(colour);
        _veils[look] = _ownVeils[look] * (1 - cover.W) + cover;
    }

    /// <summary>Pushes the model in around a place, or lets it out again.</summary>
    /// <param name="dent">Number of the dent, 0 to 3.</param>
    /// <param name="depth">Depth in units; a negative one makes a bump.</param>
    public void Dent(int dent, Vector3 middle, float depth) => _dents[dent] = MathF.Abs(depth) < 0.001f ? default : new(middle, depth);

    static Vector4 Multiplied(Rgba colour)
    {
        var channels = colour.ToVector();
        return new(channels.AsVector3() * channels.W, channels.W);
    }

    bool Shows(Func<Vector4, Vector4, bool> isWanted)
    {
        for (int look = 0; look < PaintLayer.LookCount; look++)
            if (isWanted(_veils[look], _effects[look]) && Layer.GetCoveredShare(look) > 0) return true;
        return false;
    }
}
