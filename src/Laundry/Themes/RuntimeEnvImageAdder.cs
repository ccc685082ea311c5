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
        if (PlayerSkins.RowOf(PersistManager.Instance.LastSelectedSkinType).Theme == EnvironmentTypes.Barbie) image.Tint = themed.pinkColor;
        themed.images.Add(image);
    }

    protected override void OnDisable() => environment.images.images.Remove(image);
}
