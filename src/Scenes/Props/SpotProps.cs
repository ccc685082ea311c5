using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Places;

/// <summary>Puts the money spots of the car wash into a scene.</summary>
static class SpotProps
{
    const float StepX = 0.62f, StepZ = 0.42f, Margin = 0.5f, Height = 2;

    /// <summary>Columns of notes on a spot, which is no broader than the strips between the lanes.</summary>
    const int Columns = 2;

    /// <summary>Adds a tray with places for so many notes.</summary>
    public static T Add<T>(SceneObject place, int places, Action<T>? setFields = null) where T : CurrencyStorage, new()
    {
        int rows = (places + Columns - 1) / Columns;
        var grounds = new (float X, float Z)[places];
        for (int i = 0; i < places; i++)
        {
            int inRow = Math.Min(Columns, places - i / Columns * Columns);
            grounds[i] = ((i % Columns - (inRow - 1) / 2f) * StepX, (i / Columns - (rows - 1) / 2f) * StepZ);
        }
        MoneyTray.Put(place, new(StepX, StepZ), grounds);
        var points = Array.ConvertAll(grounds, at => place.Marker("Place", new(at.X, 0.03f, at.Z)));
        var size = new Vector2(Columns * StepX + Margin, rows * StepZ + Margin);
        // On the spot itself: collectors look for it there.
        place.Add<BoxCollider>(box =>
        {
            box.Center = new(0, Height / 2, 0);
            box.Size = new(size.X, Height, size.Y);
            box.IsTrigger = true;
        });
        return place.Add<T>(spot =>
        {
            spot.points = points;
            spot.storageCurrency = Pieces.CarwashNote;
            setFields?.Invoke(spot);
        });
    }
}
