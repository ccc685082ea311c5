namespace Quenvar.Art;

/// <summary>The parts of a sign on the floor, on which its zone shows price, progress and whether somebody stands there.</summary>
public sealed record ZoneSignParts(FloorMark Plate, UiImage Icon, UiText Price, GaugeParts Gauge)
{
    internal static readonly Rgba PriceColour = 0xFFE05C, Stone = ((Rgba)0xBCC1D3).WithOpacity(0.92f);

    static readonly Rgba Blue = ((Rgba)0xA6C6FB).WithOpacity(0.92f), Green = ((Rgba)0x6FD35A).WithOpacity(0.92f),
        PaleGreen = ((Rgba)0xA0DCA6).WithOpacity(0.92f), Bright = ((Rgba)0xB6F58E).WithOpacity(0.98f), Pale = 0xF1F3FB, Gold = 0xFFD23C;

    /// <param name="state">Whether the price can be paid, which colours the plate.</param>
    /// <param name="glow">How far a plate that can be paid shines, from 0 to 1.</param>
    /// <param name="waitedShare">How much of the time has passed for which somebody has to stand on the sign.</param>
    public void Show(SignState state, float glow, float waitedShare)
    {
        bool isInUse = waitedShare > 0;
        (Plate.FilledShare, Plate.FillColour) = (waitedShare, Bright);
        Plate.PlateColour = state switch
        {
            SignState.TooDear => Stone,
            SignState.PartlyPayable => PaleGreen,
            SignState.Payable => Rgba.Blend(Green, Bright, isInUse ? 0 : glow),
            _ => Blue,
        };
        Plate.FrameColour = isInUse ? Gold : Rgba.White;
        Plate.DashLength = isInUse ? 0 : 0.42f;
        var colour = state == SignState.TooDear ? Pale : PriceColour;
        if (Price.Colour != colour) Price.Colour = colour;
    }
}
