using Quenvar.Art.CarWash;

namespace _Game.Scripts.CarWashSystems.CarSystem;

/// <summary>
/// Chooses what a car looks like. A new look comes out where brushes pass the car, or shows on the whole of it at once.
/// </summary>
public sealed class CarTextureHandler(CarLook look)
{
    public Rgba GetPaintColor() => look.Paint;

    /// <summary>Moves a brush along the car, from one place to another; the car's middle is 0 and its nose lies ahead.</summary>
    public void Brush(float from, float to) => look.Brush(from, to);

    public void SetDirty(bool isClearing) => Set(CarLook.Dirty, isClearing);

    public void SetFoamed(bool isClearing) => Set(CarLook.Foamed, isClearing);

    public void SetCleared(bool isClearing) => Set(CarLook.Clean, isClearing);

    public void SetHalfPainted(bool isClearing) => Set(CarLook.HalfPainted, isClearing);

    public void SetScratched(bool isClearing) => Set(CarLook.Scratched, isClearing);

    void Set(int source, bool isClearing)
    {
        if (isClearing) look.Show(source);
        else look.Surface.Layer.Source = source;
    }
}
