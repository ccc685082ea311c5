namespace Quenvar.Engine;

/// <summary>A colour with eight bits a channel. Write opaque ones as 0xRRGGBB.</summary>
public readonly record struct Rgba(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Rgba White = new(255, 255, 255), Black = new(0, 0, 0), Clear = new(255, 255, 255, 0);

    public static implicit operator Rgba(uint rgb) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);

    /// <summary>Red, green, blue and opacity from 0 to 1.</summary>
    public static Rgba From(Vector4 channels)
    {
        var bytes = Vector4.Clamp(channels, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return new((byte)bytes.X, (byte)bytes.Y, (byte)bytes.Z, (byte)bytes.W);
    }

    public static Rgba Blend(Rgba from, Rgba to, float share) => From(Vector4.Lerp(from.ToVector(), to.ToVector(), Math.Clamp(share, 0, 1)));

    public Vector4 ToVector() => new Vector4(R, G, B, A) / 255;

    /// <summary>Multiplied channel by channel; white changes nothing.</summary>
    public Rgba Times(Rgba tint) =>
        tint == White ? this : new((byte)(R * tint.R / 255), (byte)(G * tint.G / 255), (byte)(B * tint.B / 255), (byte)(A * tint.A / 255));

    /// <summary>The same colour, as solid as told: 0 cannot be seen, 1 hides what is behind it.</summary>
    public Rgba WithOpacity(float opacity) => this with { A = (byte)(Math.Clamp(opacity, 0, 1) * 255 + 0.5f) };
}
