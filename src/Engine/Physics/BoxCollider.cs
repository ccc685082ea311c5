namespace Quenvar.Engine;

/// <summary>A box that turns with its object.</summary>
public sealed class BoxCollider : Collider
{
    public Vector3 Size
    {
        get;
        set => Change(ref field, value);
    } = Vector3.One;

    internal override RoundBox ScaledShape(Vector3 scale) => RoundBox.Box(Vector3.Abs(Size) * scale / 2);
}
