namespace Quenvar.Art;

/// <summary>What makes one body differ from another; all ones is the common adult, 1.8 high.</summary>
public readonly record struct BodyBuild(float Height, float Girth, float Head = 1)
{
    public static readonly BodyBuild Adult = new(1, 1);

    /// <summary>Factor from the measures of the skeleton to the world's.</summary>
    public float Scale => Height * 1.04f;
}
