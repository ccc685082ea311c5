namespace Quenvar.Meta;

/// <summary>Puts the wardrobe's shelves below whoever stands on show, or beside him where the window is wide. Lives with the panel.</summary>
public sealed class WardrobeLayout : ScreenLayout
{
    /// <summary>
    /// Width of the shelves, and how much they grow at most. They take up to half of a wide window and leave room for the way out above them.
    /// </summary>
    const float ShelfWidth = 1080, MaxShelfScale = 1.6f;

    /// <summary>Holds the whole wardrobe and is as large as the part of the window that is used.</summary>
    public UiRect frame = null!;

    /// <summary>The part of the frame before the stand.</summary>
    public UiRect standArea = null!;

    public TabController container = null!;
    public StandFraming character = null!, pet = null!;

    protected override void Arrange(Vector2 screen)
    {
        bool isWide = screen.X >= 2 * ShelfWidth;
        float scale = isWide ? MathF.Min(screen.X / 2 / ShelfWidth, MaxShelfScale) : 1;
        frame.Scale = new(scale);
        frame.Size = isWide ? screen / scale : new(ShelfWidth, MathF.Max(screen.Y, Screen.ReferenceHeight));
        frame.AnchoredPosition = new(0, frame.Height * scale / 2);
        standArea.Fill(right: isWide ? ShelfWidth : 0);
        float hiddenShare = isWide ? ShelfWidth * scale / screen.X : 0;
        character.Show(isWide, hiddenShare);
        pet.Show(isWide, hiddenShare);
        container.CentreSky(0);
    }
}

/// <summary>How a camera looks at somebody on the wardrobe's stand.</summary>
/// <param name="Camera">The camera, which stands straight before the stand unless the window is wide.</param>
/// <param name="Tall">Place and pitch of the camera when the lower half of the picture belongs to the shelves.</param>
/// <param name="Wide">Place and pitch of the camera when the right half of the picture belongs to the shelves.</param>
public sealed record StandFraming(CameraShot Camera, (Vector3 Place, float PitchDegrees) Tall, (Vector3 Place, float PitchDegrees) Wide)
{
    /// <param name="isWide">Whether the shelves lie beside the stand.</param>
    /// <param name="hiddenShare">The share of the picture behind the shelves, at the right.</param>
    public void Show(bool isWide, float hiddenShare)
    {
        var (place, pitch) = isWide ? Wide : Tall;
        float half = MathF.Tan(Camera.FieldOfViewDegrees * Angles.RadiansPerDegree / 2) * Screen.Width / Screen.Height;
        Camera.Object.LocalPosition = place + new Vector3(-place.Z * half * hiddenShare, 0, 0);
        Camera.Object.LocalEulerAngles = new(pitch, 0, 0);
    }
}
