namespace _Game.Scripts;

/// <summary>An image that belongs to one look.</summary>
public sealed class RemoteImageSetter : RemoteUISetter
{
    public UiImage image = null!;

    public override void ConfigUI() => image.Enabled = IsActive;
}
