namespace _Game.Scripts;

/// <summary>Moves sideways as the finger does, within its bounds. Whoever reads the finger calls it.</summary>
public sealed class RelativeFollower : Component
{
    public bool ignoreTranslate;

    /// <param name="magnitude">How far the finger has moved.</param>
    public void TranslatePosition(Vector2 magnitude)
    {
        var settings = GameSettings.Current!;
        if (ignoreTranslate || MathF.Abs(magnitude.X) <= settings.relativeSwipeDeadZone) return;
        float x = Object.LocalPosition.X + magnitude.X * settings.relativeSwipeSensibility;
        Object.LocalPosition = Object.LocalPosition with { X = Math.Clamp(x, settings.playerTransformClamp.X, settings.playerTransformClamp.Y) };
    }
}
