namespace _Game.Scripts;

/// <summary>Turns something black when it is shown in the newer surroundings.</summary>
public sealed class EnvColorChanger : Component
{
    /// <summary>Whether the object stands in the world and isn't part of the interface.</summary>
    public bool isSprite;

    [Unwired("Only in the world.")]
    public MeshView image = null!;

    [Unwired("Only in the interface.")]
    public UiImage image2 = null!;

    protected override void OnEnable()
    {
        if (!LaundryRemoteConfig.Current.newEnvActive) return;
        if (isSprite) image.Tint = Rgba.Black;
        else image2.Colour = Rgba.Black;
    }
}
