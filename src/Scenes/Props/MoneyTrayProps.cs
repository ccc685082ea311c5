using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.SceneBuilders;

/// <summary>Puts money trays with two columns into a scene: those of the car wash, and prizes.</summary>
static class MoneyTrayProps
{
    const float ColumnDistance = 0.62f, RowDistance = 0.42f, Margin = 0.5f, TriggerHeight = 2;

    /// <summary>Columns of notes on a tray, which is no broader than the strips between the lanes.</summary>
    const int ColumnCount = 2;

    /// <summary>Adds a tray with places for so many notes.</summary>
    public static T Add<T>(SceneObject host, int placeCount, Action<T>? setFields = null) where T : CurrencyStorage, new()
    {
        int rows = (placeCount + ColumnCount - 1) / ColumnCount;
        var noteCentres = new (float X, float Z)[placeCount];
        for (int i = 0; i < placeCount; i++)
        {
            int inRow = Math.Min(ColumnCount, placeCount - i / ColumnCount * ColumnCount);
            noteCentres[i] = ((i % ColumnCount - (inRow - 1) / 2f) * ColumnDistance, (i / ColumnCount - (rows - 1) / 2f) * RowDistance);
        }
        MoneyTrayBuilder.Build(host, new(ColumnDistance, RowDistance), noteCentres);
        var points = Array.ConvertAll(noteCentres, at => host.AddEmpty("Place", new(at.X, 0.03f, at.Z)));
        var size = new Vector2(ColumnCount * ColumnDistance + Margin, rows * RowDistance + Margin);
        // On the tray itself: collectors look for it there.
        host.Add<BoxCollider>(box =>
        {
            box.Centre = new(0, TriggerHeight / 2, 0);
            box.Size = new(size.X, TriggerHeight, size.Y);
            box.IsTrigger = true;
        });
        return host.Add<T>(tray =>
        {
            tray.points = points;
            tray.storageCurrency = Pieces.CarWashNote;
            setFields?.Invoke(tray);
        });
    }
}
