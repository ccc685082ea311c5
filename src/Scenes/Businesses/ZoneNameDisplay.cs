namespace Quenvar.SceneBuilders;

/// <summary>
/// Says what the zones on the floor are for: the one at which the player is, if standing there does anything, and the one on which the pointer rests.
/// One serves a whole scene and looks a few times a second; while a window is open it says nothing.
/// </summary>
sealed class ZoneNameDisplay : Component
{
    const float LookPause = 0.15f;

    Collider _player = null!;
    ZoneNameTag _nearTag = null!, _pointedTag = null!;
    ZoneName? _pointedZone;
    Vector2 _pointerPosition;
    double _nextLookTime;

    public static void Add(SceneObject root) => root.AddEmpty("Names of zones", Vector3.Zero).Add<ZoneNameDisplay>(names =>
    {
        names._player = BusinessBuilder.Shared.playerCharacter.collider;
        names._nearTag = ZoneNameTag.Build(names.Object);
        names._pointedTag = ZoneNameTag.Build(names.Object);
    });

    protected override void OnFrame()
    {
        if (Clock.RealTime < _nextLookTime) return;
        _nextLookTime = Clock.RealTime + LookPause;
        bool isScreenFree = !Ui.HasWindow && !StackedSheet.IsAnyOpen;
        var near = isScreenFree ? FindNoticing() : null;
        // Behind a window it keeps what it pointed at.
        if (isScreenFree) _pointedZone = FindPointed();
        _nearTag.Show(near);
        _pointedTag.Show(isScreenFree && _pointedZone != near ? _pointedZone : null);
    }

    ZoneName? FindNoticing()
    {
        ZoneName? nearest = null;
        float minDistance = float.PositiveInfinity;
        foreach (var zone in ZoneName.AllShown)
        {
            float distance = zone.DistanceTo(_player.Object.Position);
            if (distance >= minDistance || !zone.Notices(_player) || IsIgnoredBy(zone) || zone.IsNeedless) continue;
            (nearest, minDistance) = (zone, distance);
        }
        return nearest;
    }

    /// <summary>Whether nothing happens at the zone until the player comes for it. Prices may be read all the same.</summary>
    static bool IsIgnoredBy(ZoneName name)
    {
        var zone = name.Trigger ? name.Trigger.Find<Zone>() : null;
        return zone && zone.IsIgnoringVisitor && zone is not IForSale;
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
        foreach (var zone in ZoneName.AllShown)
            if (zone.DistanceTo(pointOnFloor) == 0 && !zone.IsNeedless) return zone;
        return null;
    }
}
