namespace _Game.Scripts;

/// <summary>Something that has a colour in each theme.</summary>
public abstract class BaseEnvBlock
{
    public Rgba color = Rgba.White, pinkColor = Rgba.White, halloweenColor = Rgba.White;

    public void Set(EnvironmentTypes theme)
    {
        switch (theme)
        {
            case EnvironmentTypes.Normal: SetNormal(); break;
            case EnvironmentTypes.Barbie: SetPink(); break;
            case EnvironmentTypes.Halloween: SetHalloween(); break;
        }
    }

    public virtual void SetPink() => Paint(pinkColor);

    public virtual void SetHalloween() => Paint(halloweenColor);

    public virtual void SetNormal() => Paint(color);

    protected abstract void Paint(Rgba theme);
}

/// <summary>A material that many things share.</summary>
public sealed class EnvironmentBlock : BaseEnvBlock
{
    public Material material = null!;

    protected override void Paint(Rgba theme) => material.Colour = theme;
}

/// <summary>Parts of the interface that take the colour of the theme.</summary>
public sealed class ImageBlock : BaseEnvBlock
{
    public List<UiImage> images = [];

    protected override void Paint(Rgba theme)
    {
        foreach (var image in images)
            if (image) image.Tint = theme;
    }
}
