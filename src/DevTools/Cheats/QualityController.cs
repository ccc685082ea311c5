namespace _Game.Scripts;

/// <summary>Steps through sizes of the window, fineness of the picture and of its textures. Its buttons belong to testers.</summary>
public sealed class QualityController : Component
{
    const float MinPictureScale = 0.1f, PictureScaleStep = 0.1f;
    const int CoarsestTextureLimit = 3;

    int _resolutionIndex;
    bool _willBeFullScreen;
    float _pictureScale = 1;

    /// <summary>Chooses between a window and the full screen, from the next change of the resolution on.</summary>
    public void ToggleFullScreen() => _willBeFullScreen = !_willBeFullScreen;

    public void IncreaseResolution() => StepResolution(1);

    public void DecreaseResolution() => StepResolution(-1);

    public void IncreaseResolutionByValue() => Stretch(1.1f);

    public void DecreaseResolutionByValue() => Stretch(0.9f);

    public void IncreaseDpi()
    {
        if (_pictureScale < 1) SetPictureScale(_pictureScale + PictureScaleStep);
    }

    /// <summary>Draws the picture with fewer pixels, but never with none.</summary>
    public void DecreaseDpi()
    {
        if (_pictureScale > MinPictureScale) SetPictureScale(MathF.Max(MinPictureScale, _pictureScale - PictureScaleStep));
    }

    /// <summary>Makes textures sharper.</summary>
    public void IncreaseMipMap()
    {
        if (App.Host is { TextureHalvings: > 0 } host) host.TextureHalvings--;
    }

    public void DecreaseMipMap()
    {
        if (App.Host is { TextureHalvings: < CoarsestTextureLimit } host) host.TextureHalvings++;
    }

    protected override void OnStart()
    {
        if (App.Host is not { } host) return;
        _resolutionIndex = host.Resolutions.Count - 1;
        _pictureScale = host.PictureScale;
    }

    void StepResolution(int direction)
    {
        if (App.Host is not { } host) return;
        int next = _resolutionIndex + direction;
        var sizes = host.Resolutions;
        if (next < 0 || next >= sizes.Count) return;
        _resolutionIndex = next;
        host.SetResolution(sizes[next].Width, sizes[next].Height, _willBeFullScreen);
    }

    void Stretch(float factor) => App.Host?.SetResolution((int)(Screen.Width * factor), (int)(Screen.Height * factor), _willBeFullScreen);

    void SetPictureScale(float scale)
    {
        // Tenths add up to a little more or less.
        _pictureScale = MathF.Round(scale, 3);
        if (App.Host is { } host) host.PictureScale = _pictureScale;
    }
}
