namespace _Game.Scripts;

/// <summary>Steps through sizes of the window, fineness of the picture and of its textures. Its buttons belong to testers.</summary>
public sealed class QualityController : Component
{
    const float Least = 0.1f, Step = 0.1f;
    const int Coarsest = 3;

    int _currentResolution;
    bool _isFullscreen;
    float _dpiFactor = 1;

    /// <summary>Chooses between a window and the full screen, from the next change of the resolution on.</summary>
    public void ToggleFullScreen() => _isFullscreen = !_isFullscreen;

    public void IncreaseResolution() => StepResolution(1);

    public void DecreaseResolution() => StepResolution(-1);

    public void IncreaseResolutionByValue() => Stretch(1.1f);

    public void DecreaseResolutionByValue() => Stretch(0.9f);

    public void IncreaseDpi()
    {
        if (_dpiFactor < 1) SetDpi(_dpiFactor + Step);
    }

    /// <summary>Draws the picture with fewer pixels, but never with none.</summary>
    public void DecreaseDpi()
    {
        if (_dpiFactor > Least) SetDpi(MathF.Max(Least, _dpiFactor - Step));
    }

    /// <summary>Makes textures sharper.</summary>
    public void IncreaseMipMap()
    {
        if (App.Host is { TextureLimit: > 0 } host) host.TextureLimit--;
    }

    public void DecreaseMipMap()
    {
        if (App.Host is { TextureLimit: < Coarsest } host) host.TextureLimit++;
    }

    protected override void OnStart()
    {
        if (App.Host is not { } host) return;
        _currentResolution = host.Resolutions.Count - 1;
        _dpiFactor = host.PictureScale;
    }

    void StepResolution(int way)
    {
        if (App.Host is not { } host) return;
        int next = _currentResolution + way;
        var sizes = host.Resolutions;
        if (next < 0 || next >= sizes.Count) return;
        _currentResolution = next;
        host.SetResolution(sizes[next].Width, sizes[next].Height, _isFullscreen);
    }

    void Stretch(float factor) => App.Host?.SetResolution((int)(Screen.Width * factor), (int)(Screen.Height * factor), _isFullscreen);

    void SetDpi(float factor)
    {
        // Tenths add up to a little more or less.
        _dpiFactor = MathF.Round(factor, 3);
        if (App.Host is { } host) host.PictureScale = _dpiFactor;
    }
}
