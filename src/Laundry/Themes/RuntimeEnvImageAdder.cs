namespace _Game.Scripts;

/// <summary>Lets an image that comes and goes take the colour of the theme, for as long as it is enabled.</summary>
public sealed class RuntimeEnvImageAdder : Component
{
    public UiImage image = null!;
    public EnvironmentController environment = null!;

    protected override void OnEnable()
    {
        var themed = environment.images;
        if (themed.images.Contains(image)) return;
        if (PersistManager.Instance.LastSelectedSkinType is SkinTypes.Barbie or SkinTypes.Ken) image.Tint = themed.pinkColor;
        themed.images.Add(image);
    }

    protected override void OnDisable() => environment.images.images.Remove(image);
}
