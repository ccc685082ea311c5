namespace Quenvar.Desktop;

/// <summary>One cell of the sheet of pictures: colours multiplied by their alpha, and the distances to the edge of the silhouette.</summary>
sealed record PictureCell(byte[] Colours, byte[] Distances)
{
    public const int Side = Pictures.CellSize, SmallSide = Side / Pictures.SilhouetteDivisor;
    public const int ColourBytes = Side * Side * 4, DistanceBytes = SmallSide * SmallSide;

    public static PictureCell Of(byte[] colours)
    {
        var alpha = new byte[Side * Side];
        for (int i = 0; i < alpha.Length; i++) alpha[i] = colours[i * 4 + 3];
        return new(colours, DistanceField.Of(alpha, Side, Side, Pictures.SilhouetteDivisor, Side * Pictures.ReachShare));
    }

    /// <summary>Stretches pixels over the part of the cell that pictures fill.</summary>
    public static PictureCell Of(PixelSource source)
    {
        var pixels = source.Paint();
        var colours = new byte[ColourBytes];
        const int filledSide = (int)(Side * Pictures.FillShare), margin = (Side - filledSide) / 2;
        for (int y = 0; y < filledSide; y++)
            for (int x = 0; x < filledSide; x++)
            {
                var colour = Sample(pixels, source,
                    (x + 0.5f) / filledSide * source.Width, (y + 0.5f) / filledSide * source.Height,
                    MathF.Max(source.Width, source.Height) / (float)filledSide);
                int at = ((y + margin) * Side + x + margin) * 4;
                (colours[at], colours[at + 1], colours[at + 2], colours[at + 3]) = colour;
            }
        return Of(colours);
    }

    /// <summary>The mean of the pixels under a square of the given side, or between the four nearest for small pictures.</summary>
    static (byte, byte, byte, byte) Sample(Rgba[] pixels, PixelSource source, float x, float y, float side)
    {
        int steps = Math.Max(2, (int)MathF.Ceiling(side));
        float reach = MathF.Max(side, 1), red = 0, green = 0, blue = 0, alpha = 0;
        for (int i = 0; i < steps * steps; i++)
        {
            int column = Math.Clamp((int)(x + ((i % steps + 0.5f) / steps - 0.5f) * reach), 0, source.Width - 1);
            int row = Math.Clamp((int)(y + ((i / steps + 0.5f) / steps - 0.5f) * reach), 0, source.Height - 1);
            var pixel = pixels[row * source.Width + column];
            float weight = pixel.A / 255f;
            red += pixel.R * weight;
            green += pixel.G * weight;
            blue += pixel.B * weight;
            alpha += pixel.A;
        }
        float share = 1f / (steps * steps);
        return ((byte)(red * share), (byte)(green * share), (byte)(blue * share), (byte)(alpha * share));
    }
}
