namespace Quenvar.SceneBuilders;

/// <summary>
/// Says what the zones on the floor are for: the one that the player is next to, and the one on which the pointer rests. One serves a whole scene
/// and looks a few times a second; while a window is open it says nothing.
/// </summary>
sealed class ZoneNameDisplay : Component
{
    const float LookPause = 0.15f, NameReach = 1;

    PlayerMovement _player = null!;
    ZoneNameTag _nearTag = null!, _pointedTag = null!;
    ZoneName? _pointedZone;
    Vector2 _pointerPosition;
    double _nextLookTime;

    public static void Add(SceneObject root) => root.AddEmpty("Names of zones", Vector3.Zero).Add<ZoneNameDisplay>(names =>
    {
        names._player = BusinessBuilder.Shared.playerMovement;
        names._nearTag = ZoneNameTag.Build(names.Object);
        names._pointedTag = ZoneNameTag.Build(names.Object);
    });

    protected override void OnFrame()
    {
        if (Clock.RealTime < _nextLookTime) return;
        _nextLookTime = Clock.RealTime + LookPause;
        bool isScreenFree = !Ui.HasWindow && !StackedSheet.IsAnyOpen;
        var player = _player.Position;
        // From high above the town even a few steps look like one.
        float reach = NameReach * MathF.Max(1, Vector3.Distance(ViewPoint.Current.Position, player) / CameraBuilder.Offset.Length());
        var near = isScreenFree ? FindNearest(player, reach) : null;
        // Behind a window it keeps what it pointed at.
        if (isScreenFree) _pointedZone = FindPointed();
        _nearTag.Show(near);
        _pointedTag.Show(isScreenFree && _pointedZone != near ? _pointedZone : null);
    }

    static ZoneName? FindNearest(Vector3 place, float reach)
    {
        ZoneName? nearest = null;
        foreach (var zone in ZoneName.AllShown)
        {
            float distance = zone.DistanceTo(place);
            if (distance < reach) (nearest, reach) = (zone, distance);
        }
        return nearest;
    }

    /// <summary>
    /// The zone that the pointer asks about. Only one that has been moved asks for something: zones also pass below one that somebody left lying.
    /// </summary>
    ZoneName? FindPointed()
    {
        bool isMoved = _pointerPosition != Input.PointerPosition;
        _pointerPosition = Input.PointerPosition;
        if (Input.IsPointerHeld) return null;
        var below = FindBelowPointer();
        if (!isMoved) return below == _pointedZone ? below : null;
        return below && !Ui.IsPointerOver() ? below : null;
    }

    ZoneName? FindBelowPointer()
    {
        var (eye, direction) = CameraRig.ScreenToRay(_pointerPosition);
        var pointOnFloor = eye - direction * ((eye.Y - Position.Y) / direction.Y);
        return FindNearest(pointOnFloor, float.Epsilon);
    }
}
