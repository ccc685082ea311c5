/*
 * Picks the colour for a theme and passes it to Paint, which a subclass fills in; the virtual
 * steps between let it replace a single theme.
 */
namespace _Game.Scripts;

/// <summary>Something that has a colour in each theme.</summary>
public abstract class BaseEnvBlock
{
    public Rgba color = Rgba.White, pinkColor = Rgba.White, halloweenColor = Rgba.White;

    public void Set(EnvironmentTypes theme)
    {
        // A theme without a case changes nothing, so the previous colour stays.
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

    protected abstract void Paint(Rgba themeColour);
}
