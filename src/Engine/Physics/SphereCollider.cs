namespace Quenvar.Engine;

/// <summary>A sphere. The largest axis of the object's scale counts.</summary>
public sealed class SphereCollider : Collider
{
    public float Radius
    {
        get;
        set => Change(ref field, value);
    } = 0.5f;

    internal override RoundBox ScaledShape(Vector3 scale) => RoundBox.Sphere(Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
}
