/*
 * Lays out a money spot of any size: a mat, a centred grid of points for the notes, a trigger over
 * the mat and the storage that uses them.
 */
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
        // Rounds up, so that a part row counts: 9 places give 11 / 3 = 3 rows, 10 give 12 / 3 = 4.
        int rows = (places + Columns - 1) / Columns;
        var size = new Vector2(Columns * StepX + Margin, rows * StepZ + Margin);
        place.Add<FloorMark>(mat =>
        {
            mat.Size = size;
            mat.Corner = 0.3f;
            mat.Dash = 0;
            mat.Line = 0.05f;
            mat.Plate = ((Rgba)0xBDE8C4).Fade(0.9f);
            mat.Frame = Rgba.White;
        });
        var points = new SceneObject[places];
        for (int i = 0; i < places; i++)
        {
            // How many notes this row holds, so that a short last row is centred too. With 10
            // places, number 9 is alone: min(3, 10 - 9) = 1, and its x is 0.
            int inRow = Math.Min(Columns, places - i / Columns * Columns);
            points[i] = place.Marker($"Place {i}", new((i % Columns - (inRow - 1) / 2f) * StepX, 0.03f, (i / Columns - (rows - 1) / 2f) * StepZ));
        }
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
            // Runs last, so a caller can replace the note set above.
            setFields?.Invoke(spot);
        });
    }
}
