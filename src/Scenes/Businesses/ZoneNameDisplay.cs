namespace Quenvar.SceneBuilders;

/// <summary>
/// Says what the zones on the floor are for: the one that the player is next to, and the one on which the pointer rests. One serves a whole scene
/// and looks a few times a second; while a window is open it says nothing.
/// </summary>
sealed class ZoneNameDisplay : Component
{
    const float LookPause = 0.15f, NameReach = 1;

    ZoneNameTag _nearTag = null!, _pointedTag = null!;
    ZoneName? _pointedZone;
    Vector2 _pointerPosition;
    double _nextLookTime;

    public static void Add(SceneObject root) => root.AddEmpty("Names of zones", Vector3.Zero).Add<ZoneNameDisplay>(names =>
    {
        names._nearTag = ZoneNameTag.Build(names.Object);
        names._pointedTag = ZoneNameTag.Build(names.Object);
    });

    protected override void OnFrame()
    {
        if (Clock.RealTime < _nextLookTime) return;
        _nextLookTime = Clock.RealTime + LookPause;
        bool isScreenFree = !Ui.HasWindow && !StackedSheet.IsAnyOpen;
        var player = PlayerCharacter.Current.Position;
        // From high above the town even a few steps look like one.
        float reach = NameReach * MathF.Max(1, Vector3.Distance(ViewPoint.Current.Position, player) / CameraBuilder.Offset.Length());
        var near = isScreenFree ? FindNearest(player, reach) : null;
        var pointed = isScreenFree ? FindPointed() : null;
        _nearTag.Show(near);
        _pointedTag.Show(pointed == near ? null : pointed);
    }

    static ZoneName? FindNearest(Vector3 place, float reach)
    {
        ZoneName? nearest = null;
        foreach (var zone in ZoneName.AllShown)
            if (zone.DistanceTo(place) is var distance && distance < reach) (nearest, reach) = (zone, distance);
        return nearest;
    }

    /// <summary>
    /// The zone below the pointer. Only a pointer that has been moved asks for something: zones also pass below one that somebody left lying.
    /// </summary>
    ZoneName? FindPointed()
    {
        bool isMoved = _pointerPosition != Input.PointerPosition;
        _pointerPosition = Input.PointerPosition;
        if (Input.IsPointerHeld) return _pointedZone = null;
        var (eye, direction) = CameraRig.ScreenToRay(_pointerPosition);
        var pointed = FindNearest(eye - direction * ((eye.Y - Position.Y) / direction.Y), float.Epsilon);
        return _pointedZone = pointed && (isMoved ? !Ui.IsPointerOver() : pointed == _pointedZone) ? pointed : null;
    }
}
