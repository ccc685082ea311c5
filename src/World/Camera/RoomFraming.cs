namespace Quenvar.World;

/// <summary>
/// Keeps the cameras that follow the player over the rooms that are open, and widens the view softly when one is
/// bought. Asked once a frame by the camera of the present business.
/// </summary>
public sealed class RoomFraming
{
    /// <summary>Units that the picture shows beyond the walls: at the sides, before the front and over the back wall.</summary>
    const float SideMargin = 1.2f, FrontMargin = 1.7f, BackMargin = 7;

    /// <summary>Units that the picture shows beside the player at least.</summary>
    const float PlayerMargin = 0.8f;

    /// <summary>How soon the view follows a room that opens.</summary>
    const float WideningEasing = 3;

    /// <summary>The corners of the ground that is shown, none at first.</summary>
    Vector2 _low = Vector2.PositiveInfinity, _high = Vector2.NegativeInfinity;
    int _lastFrame = -1;

    /// <summary>Moves a camera's wished place so that it keeps over the open rooms. A wide window shows all of them and stays there.</summary>
    public Vector3 KeepOverRooms(CameraShot shot, Vector3 cameraPlace)
    {
        if (RoomGround.OpenRooms.Count == 0) return cameraPlace;
        WidenToOpenRooms();
        float pitchRadians = shot.Object.EulerAngles.X * Angles.RadiansPerDegree;
        float halfLensRadians = shot.FieldOfViewDegrees * Angles.RadiansPerDegree / 2;
        float halfWidthPerUnit = MathF.Tan(halfLensRadians) * Screen.Width / Screen.Height;

        float halfWidth = cameraPlace.Y / MathF.Sin(pitchRadians) * halfWidthPerUnit;
        float middle = (_low.X + _high.X) / 2;
        float reach = MathF.Max(0, (_high.X - _low.X) / 2 + SideMargin - halfWidth);
        float x = Math.Clamp(cameraPlace.X, middle - reach, middle + reach);

        // Where the rooms are less deep than the picture, their front counts.
        float front = _low.Y - FrontMargin - cameraPlace.Y / MathF.Tan(pitchRadians + halfLensRadians);
        float back = _high.Y + BackMargin - cameraPlace.Y / MathF.Tan(pitchRadians - halfLensRadians);
        float z = MathF.Max(MathF.Min(cameraPlace.Z, back), front);

        var kept = new Vector3(x, cameraPlace.Y, z);
        return shot.Follow ? KeepInPicture(shot, kept, shot.Follow.Position, halfWidthPerUnit) : kept;
    }

    /// <summary>Moves the camera aside if the player would walk out of a corner: the picture is narrower at the front than in its middle.</summary>
    /// <param name="shot">The camera that follows the player.</param>
    /// <param name="cameraPlace">The place that the camera would take.</param>
    /// <param name="halfWidthPerUnit">Half the width that the camera sees for each unit that something is away.</param>
    static Vector3 KeepInPicture(CameraShot shot, Vector3 cameraPlace, Vector3 player, float halfWidthPerUnit)
    {
        float depth = Vector3.Dot(player - cameraPlace, shot.Object.Forward);
        float reach = MathF.Max(0, depth * halfWidthPerUnit - PlayerMargin);
        return cameraPlace with { X = Math.Clamp(cameraPlace.X, player.X - reach, player.X + reach) };
    }

    void WidenToOpenRooms()
    {
        if (_lastFrame == Clock.Frame) return;
        _lastFrame = Clock.Frame;
        Vector2 low = RoomGround.OpenRooms[0].Low, high = RoomGround.OpenRooms[0].High;
        foreach (var room in RoomGround.OpenRooms)
        {
            low = Vector2.Min(low, room.Low);
            high = Vector2.Max(high, room.High);
        }
        // Businesses stand far from each other, so the view jumps from one to the next.
        if (low.X > _high.X || high.X < _low.X) (_low, _high) = (low, high);
        float share = MathF.Min(1, Clock.Delta * WideningEasing);
        _low = Vector2.Lerp(_low, low, share);
        _high = Vector2.Lerp(_high, high, share);
    }
}
