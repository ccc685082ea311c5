using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;
using Quenvar.Art;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Puts the money spots of the car wash into a scene.</summary>
static class SpotProps
{
    const float StepX = 0.62f, StepZ = 0.42f, Margin = 0.5f, Height = 2;
    const int Columns = 3;

    /// <summary>A mat with places for so many notes.</summary>
    public static T Add<T>(SceneObject place, int places, Action<T>? setFields = null) where T : CurrencyStorage, new()
    {
        int rows = (places + Columns - 1) / Columns;
        var size = new Vector2(Columns * StepX + Margin, rows * StepZ + Margin);
        place.Add<FloorMark>(mat => (mat.Size, mat.Corner, mat.Dash, mat.Line, mat.Plate, mat.Frame) =
            (size, 0.3f, 0, 0.05f, ((Rgba)0xBDE8C4).Fade(0.9f), Rgba.White));
        var points = new SceneObject[places];
        for (int i = 0; i < places; i++)
        {
            int inRow = Math.Min(Columns, places - i / Columns * Columns);
            points[i] = place.Marker($"Place {i}", new((i % Columns - (inRow - 1) / 2f) * StepX, 0.03f, (i / Columns - (rows - 1) / 2f) * StepZ));
        }
        // On the spot itself: collectors look for it there.
        place.Add<BoxCollider>(box => (box.Center, box.Size, box.IsTrigger) = (new(0, Height / 2, 0), new(size.X, Height, size.Y), true));
        return place.Add<T>(spot =>
        {
            (spot.points, spot.storageCurrency) = (points, Pieces.CarwashNote);
            setFields?.Invoke(spot);
        });
    }
}
