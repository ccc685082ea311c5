namespace Quenvar.Engine;

/// <summary>Marks a field that may be missing when its scene opens, though its type doesn't say so.</summary>
/// <param name="reason">Who sets it later, or who needs none.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UnwiredAttribute(string reason) : Attribute
{
    public string Reason => reason;
}
