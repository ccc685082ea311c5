namespace _Game.Scripts;

/// <summary>A material that many things share.</summary>
public sealed class EnvironmentBlock : BaseEnvBlock
{
    public Material material = null!;

    protected override void Paint(Rgba theme) => material.Colour = theme;
}
