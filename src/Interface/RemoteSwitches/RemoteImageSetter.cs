namespace _Game.Scripts;

/// <summary>Shows the image that belongs to one look of the interface.</summary>
public sealed class RemoteImageSetter : RemoteUISetter
{
    public UiImage image = null!;

    public override void ConfigUI() => image.Enabled = IsActive;
}
