using Quenvar.Art.CarWash;

namespace _Game.Scripts.CarWashSystems.CarSystem;

/// <summary>Chooses what a car looks like. A new look comes out where brushes pass the car, or shows on the whole of it at once.</summary>
public sealed class CarTextureHandler(CarView carView)
{
    public Rgba GetPaintColor() => carView.PaintColour;

    /// <summary>Moves a brush along the car, from one place to another; the car's middle is 0 and its nose lies ahead.</summary>
    public void Brush(float from, float to) => carView.SpreadLook(from, to);

    public void SetDirty(bool showsAtOnce) => ChangeLook(CarView.DirtyLook, showsAtOnce);

    public void SetFoamed(bool showsAtOnce) => ChangeLook(CarView.FoamedLook, showsAtOnce);

    public void SetCleared(bool showsAtOnce) => ChangeLook(CarView.CleanLook, showsAtOnce);

    public void SetHalfPainted(bool showsAtOnce) => ChangeLook(CarView.HalfPaintedLook, showsAtOnce);

    public void SetScratched(bool showsAtOnce) => ChangeLook(CarView.ScratchedLook, showsAtOnce);

    void ChangeLook(int lookNumber, bool showsAtOnce)
    {
        if (showsAtOnce) carView.ShowLook(lookNumber);
        else carView.Surface.Layer.BrushLook = lookNumber;
    }
}
