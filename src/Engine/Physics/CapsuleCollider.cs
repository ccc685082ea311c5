namespace Quenvar.Engine;

/// <summary>A capsule along the object's y axis.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius
    {
        get;
        set => Change(ref field, value);
    } = 0.5f;

    /// <summary>Length of the capsule from end to end, caps included.</summary>
    public float Height
    {
        get;
        set => Change(ref field, value);
    } = 2;

    internal override RoundBox ScaledShape(Vector3 scale) => RoundBox.Capsule(Radius * MathF.Max(scale.X, scale.Z), Height * scale.Y);
}
