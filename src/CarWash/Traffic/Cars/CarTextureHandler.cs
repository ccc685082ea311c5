using Quenvar.Art.CarWash;

namespace _Game.Scripts.CarWashSystems.CarSystem;

/// <summary>
/// Chooses what a car looks like. A new look comes out where brushes pass the car, or shows on the whole of it at once.
/// </summary>
public sealed class CarTextureHandler(CarView look)
{
    public Rgba GetPaintColor() => look.PaintColour;

    /// <summary>Moves a brush along the car, from one place to another; the car's middle is 0 and its nose lies ahead.</summary>
    public void Brush(float from, float to) => look.Brush(from, to);

    public void SetDirty(bool isClearing) => Set(CarView.Dirty, isClearing);

    public void SetFoamed(bool isClearing) => Set(CarView.Foamed, isClearing);

    public void SetCleared(bool isClearing) => Set(CarView.Clean, isClearing);

    public void SetHalfPainted(bool isClearing) => Set(CarView.HalfPainted, isClearing);

    public void SetScratched(bool isClearing) => Set(CarView.Scratched, isClearing);

    void Set(int source, bool isClearing)
    {
        if (isClearing) look.Show(source);
        else look.Surface.Layer.Source = source;
    }
}
