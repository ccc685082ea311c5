namespace _Game.Scripts;

/// <summary>Gives its element another size in the newer looks of the interface.</summary>
public sealed class RemoteUIDeltaAdjuster : RemoteUISetter
{
    public Vector2 defaultSizeDelta, newSizeDelta;

    public override void ConfigUI() => Find<UiRect>()!.Size = IsDefault ? defaultSizeDelta : newSizeDelta;
}
