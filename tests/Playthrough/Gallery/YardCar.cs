using Quenvar.Art.CarWash;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>A car that is driven through the yard: soiled or broken at first, then foamed, washed or painted from end to end.</summary>
sealed class YardCar
{
    const int Parts = 4;
    const float Length = 4.8f;

    static readonly uint[] Paints = [0xFF6FA5, 0x2FB7A8, 0xF0475F, 0xFFC233, 0x8E6BE8, 0x3B8BFF];

    readonly CarLook _look;
    int _shown = -1;

    public YardCar(SceneObject parent, int number)
    {
        Object = Scenes.Create("Car", parent);
        CarModel[] models = [CarModels.Small, CarModels.Van, CarModels.Sports];
        _look = CarLook.Build(Object, models[number % models.Length], Paints[number % Paints.Length]);
    }

    public SceneObject Object { get; }

    /// <summary>Fresh from the road.</summary>
    public void Soil() => Show(CarLook.Dirty, 0);

    /// <summary>Bumped and scratched.</summary>
    public void Break() => Show(CarLook.Scratched, 1);

    /// <summary>Covers it with foam from one place to another, counted from its middle.</summary>
    public void Foam(float from, float to) => Sweep(CarLook.Foamed, from, to);

    /// <summary>Lets it shine there; dents vanish as that grows.</summary>
    public void Clean(float from, float to)
    {
        bool wasBroken = _shown == CarLook.Scratched;
        Sweep(CarLook.Clean, from, to);
        if (!wasBroken) return;
        _shown = CarLook.Scratched;
        for (int part = 0; part < Parts; part++) _look.Dent(part, MathF.Max(0, 1 - (to - from) / Length * 1.2f));
    }

    void Show(int look, float dents)
    {
        if (_shown == look) return;
        _shown = look;
        _look.Show(look);
        for (int part = 0; part < Parts; part++) _look.Dent(part, dents);
    }

    void Sweep(int look, float from, float to)
    {
        _shown = -1;
        _look.Sweep(look, from, to);
    }
}
