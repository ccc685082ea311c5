namespace _Game.Scripts;

/// <summary>Parts of the interface that take the colour of the theme.</summary>
public sealed class ImageBlock : BaseEnvBlock
{
    public List<UiImage> images = [];

    protected override void Paint(Rgba themeColour)
    {
        foreach (var image in images)
            if (image) image.Tint = themeColour;
    }
}
