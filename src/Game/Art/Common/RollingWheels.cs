using System.Numerics;
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>Turns the wheels of whatever its object rides on, as far as it really moves. Set up by the models that have wheels.</summary>
public sealed class RollingWheels : Component
{
    /// <summary>Axles along x.</summary>
    public SceneObject[] Axles = [];

    public float Radius = 0.2f;

    Vector3 _last;
    float _turn;

    protected override void OnEnable() => _last = Position;

    protected override void OnFrame()
    {
        float way = Vector3.Dot(Position - _last, Object.Forward);
        _last = Position;
        if (way == 0 || !Sight.Has(Position)) return;
        _turn = (_turn + way / Radius) % MathF.Tau;
        foreach (var axle in Axles) axle.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, _turn);
    }
}
