namespace Quenvar.Places;

/// <summary>
/// Says what the mats on the floor are for: the one that the player is next to, and the one on which the pointer rests. One serves a whole business
/// and looks a few times a second; while a window is open it says nothing.
/// </summary>
sealed class MatNameDisplay : Component
{
    const float LookSeconds = 0.15f, ArmLength = 1;

    MatNameTag _nearTag = null!, _pointedTag = null!;
    MatName? _touched;
    Vector2 _pointer;
    double _nextLook;

    public static void Add(SceneObject business) => business.AddMarker("Names of mats", Vector3.Zero).Add<MatNameDisplay>(names =>
    {
        names._nearTag = MatNameTag.Build(names.Object);
        names._pointedTag = MatNameTag.Build(names.Object);
    });

    protected override void OnFrame()
    {
        if (Clock.RealTime < _nextLook) return;
        _nextLook = Clock.RealTime + LookSeconds;
        bool isRead = !Ui.HasWindow && !TopSheet.IsAnyOpen;
        var player = PlayerCharacter.Current.Position;
        // From high above the town even a few steps look like one.
        float reach = ArmLength * MathF.Max(1, Vector3.Distance(ViewPoint.Current.Position, player) / CameraSetup.Offset.Length());
        var near = isRead ? FindNearest(player, reach) : null;
        var pointed = isRead ? FindPointed() : null;
        _nearTag.Show(near);
        _pointedTag.Show(pointed == near ? null : pointed);
    }

    static MatName? FindNearest(Vector3 place, float reach)
    {
        MatName? nearest = null;
        foreach (var mat in MatName.All)
            if (mat.DistanceTo(place) is var distance && distance < reach) (nearest, reach) = (mat, distance);
        return nearest;
    }

    /// <summary>
    /// The mat below the pointer. Only a pointer that has been moved asks for something: mats also pass below one that somebody left lying.
    /// </summary>
    MatName? FindPointed()
    {
        bool isMoved = _pointer != Input.PointerPosition;
        _pointer = Input.PointerPosition;
        if (Input.IsPointerHeld) return _touched = null;
        var (eye, way) = CameraRig.ScreenRay(_pointer);
        var touched = FindNearest(eye - way * ((eye.Y - Position.Y) / way.Y), float.Epsilon);
        return _touched = touched && (isMoved ? !Ui.IsPointerOver() : touched == _touched) ? touched : null;
    }
}
