namespace _Game.Scripts;

/// <summary>A material that many things share, with a colour in each theme.</summary>
public sealed class EnvironmentBlock : BaseEnvBlock
{
    public Material material = null!;

    protected override void Paint(Rgba themeColour) => material.Colour = themeColour;
}
