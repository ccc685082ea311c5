namespace _Game.Scripts;

/// <summary>Lets an image that comes and goes take the colour of the theme, for as long as it is enabled.</summary>
public sealed class RuntimeEnvImageAdder : Component
{
    public UiImage? image;

    static ImageBlock Themed => GameManager.Instance.environmentController.images;

    protected override void OnEnable()
    {
        if (!image || Themed.images.Contains(image)) return;
        if (PersistManager.Instance.LastSelectedSkinType is SkinTypes.Barbie or SkinTypes.Ken) image.Tint = Themed.pinkColor;
        Themed.images.Add(image);
    }

    protected override void OnDisable()
    {
        if (image && GameManager.Instance) Themed.images.Remove(image);
    }
}
