namespace Quenvar.Art.CarWash;

/// <summary>
/// The floor below a car that is washed: a colour that sweeps over it from the front to the back, and a puddle of foam and water that dries up
/// afterwards. Whoever washes sets it; it moves by itself only while it dries.
/// </summary>
public sealed class WetFloor : Component
{
    public static readonly Rgba GroundColour = 0x8FE3F5, FoamColour = 0xE9F8FF, WaterColour = 0x58C2F2;

    const float DriedAmount = 0.01f, OpacityScale = 2.4f;

    public FloorMark mark = null!, puddle = null!;

    /// <summary>How much foam and how much water lies on the floor.</summary>
    public float FoamAmount, WaterAmount;

    bool _isDrying;

    /// <summary>How far the second colour has come over the floor, from 0 to 1.</summary>
    public float SweptShare { set => mark.FilledShare = value; }

    public void BeginSweep(Rgba colourBefore, Rgba colourBehind)
    {
        mark.PlateColour = colourBefore;
        mark.FillColour = colourBehind;
        mark.FilledShare = 0;
    }

    public void Clear()
    {
        FoamAmount = WaterAmount = 0;
        _isDrying = false;
        Enabled = true;
    }

    public void BeginDrying()
    {
        BeginSweep(GroundColour, WaterColour);
        _isDrying = true;
    }

    protected override void OnFrame()
    {
        if (_isDrying)
        {
            FoamAmount -= FoamAmount * Clock.Delta;
            WaterAmount -= WaterAmount * Clock.Delta;
        }
        float amount = FoamAmount + WaterAmount;
        puddle.PlateColour = Rgba.Blend(WaterColour, Rgba.White, amount > 0 ? FoamAmount / amount : 0)
            .WithOpacity(MathF.Min(0.9f, amount * OpacityScale));
        if (_isDrying && amount <= DriedAmount) Enabled = false;
    }
}
