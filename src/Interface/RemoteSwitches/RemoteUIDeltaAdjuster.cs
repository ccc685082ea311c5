namespace _Game.Scripts;

/// <summary>Another size in the newer looks.</summary>
public sealed class RemoteUIDeltaAdjuster : RemoteUISetter
{
    public Vector2 defaultSizeDelta, newSizeDelta;

    public override void ConfigUI() => Find<UiRect>()!.Size = IsDefault ? defaultSizeDelta : newSizeDelta;
}
