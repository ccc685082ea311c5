/*
 * Sets the local scale outright on each theme event, so repeated events don't add up.
 */
namespace _Game.Scripts;

/// <summary>Gives its object another size at Halloween.</summary>
public sealed class TileChanger : ThemeListener
{
    public Vector3 normalScale = Vector3.One, halloweenScale = Vector3.One;

    public void OnEnvChange(object? theme)
    {
        // Null or a payload of another type leaves the scale untouched.
        if (theme is EnvironmentTypes type) Object.LocalScale = type == EnvironmentTypes.Halloween ? halloweenScale : normalScale;
    }

    public override void OnEventRaised(object? theme) => OnEnvChange(theme);
}
