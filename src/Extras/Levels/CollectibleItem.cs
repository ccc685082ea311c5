namespace _Game.Scripts;

/// <summary>A kind of thing that lies about in levels.</summary>
public sealed class CollectibleItem
{
    public enum Type { None, CollectibleType1 }

    public enum FactorType { None, Positive, Negative }

    public Type type;
    public FactorType factorType;

    /// <summary>Makes one thing of this kind.</summary>
    public Template<Collectible> template = null!;
}
