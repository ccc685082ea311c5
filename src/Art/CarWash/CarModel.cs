namespace Quenvar.Art.CarWash;

/// <summary>
/// A kind of car, its nose towards +z. The body takes the view's tint. Wheels stand at plus and minus <paramref name="HalfTrackWidth"/> and
/// <paramref name="HalfWheelbase"/>; dents go into bonnet, roof, bumper and right door and are turned so that up leads out of them.
/// </summary>
public sealed record CarModel(MeshData Body, MeshData Wheel, float Length, float HalfTrackWidth, float HalfWheelbase, float WheelRadius,
    (Vector3 Place, Quaternion Turn)[] Dents)
{
    /// <summary>The wheel without air.</summary>
    public MeshData FlatWheel { get; } = Wheel.WithCorners(corner => corner with { Position = corner.Position * new Vector3(1.1f, 0.8f, 1.08f) });

    /// <summary>Where the wheels stand, front ones first, and how they are turned.</summary>
    public IEnumerable<(Vector3 Place, float YawDegrees)> Wheels =>
        from end in new[] { 1, -1 }
        from side in Sides.Both
        let place = new Vector3(side * (HalfTrackWidth + 0.05f), WheelRadius, end * HalfWheelbase)
        select (place, side < 0 ? 180f : 0);

    /// <summary>The whole car in few triangles, for roofs and signs.</summary>
    public MeshData MakeMiniature(uint paint)
    {
        var toy = new Shape(0.6f).Put(Body.Coarse!.Painted(paint));
        foreach (var (place, yaw) in Wheels) toy.At(place.X, place.Y, place.Z, yaw * Angles.RadiansPerDegree).Put(Wheel);
        return toy.Build(stands: false);
    }
}
