namespace Quenvar.Places;

/// <summary>
/// Says what the zones on the floor are for: the one that the player is next to, and the one on which the pointer rests. One serves a whole business
/// and looks a few times a second; while a window is open it says nothing.
/// </summary>
sealed class ZoneNameDisplay : Component
{
    const float LookPause = 0.15f, ArmLength = 1;

    ZoneNameTag _nearTag = null!, _pointedTag = null!;
    ZoneName? _touched;
    Vector2 _pointer;
    double _nextLookTime;

    public static void Add(SceneObject business) => business.AddEmpty("Names of zones", Vector3.Zero).Add<ZoneNameDisplay>(names =>
    {
        names._nearTag = ZoneNameTag.Build(names.Object);
        names._pointedTag = ZoneNameTag.Build(names.Object);
    });

    protected override void OnFrame()
    {
        if (Clock.RealTime < _nextLookTime) return;
        _nextLookTime = Clock.RealTime + LookPause;
        bool isRead = !Ui.HasWindow && !StackedSheet.IsAnyOpen;
        var player = PlayerCharacter.Current.Position;
        // From high above the town even a few steps look like one.
        float reach = ArmLength * MathF.Max(1, Vector3.Distance(ViewPoint.Current.Position, player) / CameraBuilder.Offset.Length());
        var near = isRead ? FindNearest(player, reach) : null;
        var pointed = isRead ? FindPointed() : null;
        _nearTag.Show(near);
        _pointedTag.Show(pointed == near ? null : pointed);
    }

    static ZoneName? FindNearest(Vector3 place, float reach)
    {
        ZoneName? nearest = null;
        foreach (var zone in ZoneName.All)
            if (zone.DistanceTo(place) is var distance && distance < reach) (nearest, reach) = (zone, distance);
        return nearest;
    }

    /// <summary>
    /// The zone below the pointer. Only a pointer that has been moved asks for something: zones also pass below one that somebody left lying.
    /// </summary>
    ZoneName? FindPointed()
    {
        bool isMoved = _pointer != Input.PointerPosition;
        _pointer = Input.PointerPosition;
        if (Input.IsPointerHeld) return _touched = null;
        var (eye, way) = CameraRig.ScreenToRay(_pointer);
        var touched = FindNearest(eye - way * ((eye.Y - Position.Y) / way.Y), float.Epsilon);
        return _touched = touched && (isMoved ? !Ui.IsPointerOver() : touched == _touched) ? touched : null;
    }
}
