namespace _Game.Scripts;

/// <summary>Resizes its object while it is enabled with one particular picture on its image.</summary>
public sealed class ConditionalImageScaler : Component
{
    public Picture conditionSprite = null!;
    public UiImage image = null!;
    public Vector3 scaledScale = Vector3.One;

    protected override void OnEnable()
    {
        if (image.Picture == conditionSprite) Object.LocalScale = scaledScale;
    }
}
