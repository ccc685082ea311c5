using Quenvar.Engine;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>Draws what side cameras see, each into a texture that lives as long as its camera works.</summary>
sealed class SidePictures(Stage stage) : IDisposable
{
    readonly Dictionary<SideCamera, RenderTexture2D> _targets = [];

    /// <summary>Call before the world is drawn.</summary>
    public void Draw()
    {
        if (_targets.Count > 0) ForgetResting();
        foreach (var camera in SideCamera.All)
        {
            // As seen in the last frame: what has scrolled away costs nothing.
            if (!camera.Source.IsSeen) continue;
            camera.Source.IsSeen = false;
            bool hasTarget = _targets.TryGetValue(camera, out var target);
            if (!hasTarget) _targets[camera] = target = Create(camera.Source);
            stage.DrawAlone(camera.Lens, target);
            // Shown smaller than they are, pictures are smooth only with all their sizes.
            GenTextureMipmaps(ref target.Texture);
            if (!hasTarget) SetTextureFilter(target.Texture, TextureFilter.Trilinear);
        }
        Rlgl.Viewport(0, 0, GetRenderWidth(), GetRenderHeight());
    }

    public void Dispose()
    {
        foreach (var target in _targets.Values) UnloadRenderTexture(target);
    }

    void ForgetResting()
    {
        foreach (var camera in _targets.Keys)
        {
            if (SideCamera.All.Contains(camera)) continue;
            camera.Source.Texture = 0;
            UnloadRenderTexture(_targets[camera]);
            _targets.Remove(camera);
        }
    }

    static RenderTexture2D Create(LiveSource source)
    {
        var target = LoadRenderTexture(source.Width, source.Height);
        SetTextureWrap(target.Texture, TextureWrap.Clamp);
        source.Texture = target.Texture.Id;
        return target;
    }
}
