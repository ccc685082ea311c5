namespace Quenvar.Art;

/// <summary>Turns the wheels of whatever its object rides on, as far as it really moves. Set up by the models that have wheels.</summary>
public sealed class RollingWheels : Component
{
    SceneObject[] _axles = [];
    Vector3 _lastPlace;
    float _radius, _turnRadians;

    /// <summary>Puts pairs of wheels under something, their axles along x at the places given, from front to back.</summary>
    public static void AddWheels(SceneObject vehicle, MeshData wheels, float radius, params float[] places) => vehicle.Add<RollingWheels>(rolling =>
    {
        rolling._radius = radius;
        rolling._axles = Array.ConvertAll(places, z => vehicle.Put(wheels, 0, radius, z, name: "Wheels"));
    });

    protected override void OnEnable() => _lastPlace = Position;

    protected override void OnFrame()
    {
        float distance = Vector3.Dot(Position - _lastPlace, Object.Forward);
        _lastPlace = Position;
        if (distance == 0 || !Visibility.IsInSight(Position)) return;
        _turnRadians = (_turnRadians + distance / _radius) % MathF.Tau;
        foreach (var axle in _axles) axle.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, _turnRadians);
    }
}
