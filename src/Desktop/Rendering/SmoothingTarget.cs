using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>
/// Where the world is drawn before its edges are smoothed and it goes to the window.
/// Needs no multisampling, which costs a software renderer half its speed.
/// </summary>
/// <param name="scale">Pixels of this picture for each pixel of the window, along each side.</param>
sealed class SmoothingTarget(float scale) : IDisposable
{
    readonly ShaderProgram _smoothingShader = new(Shaders.WholeVertex, Shaders.SmoothPixel(isScaled: scale != 1));
    RenderTexture2D _target;

    /// <summary>Begins a picture for a window of this size.</summary>
    public void Begin(int width, int height)
    {
        (width, height) = ((int)(width * scale), (int)(height * scale));
        if (_target.Texture.Width != width || _target.Texture.Height != height) Resize(width, height);
        Rlgl.EnableFramebuffer(_target.Id);
        Rlgl.Viewport(0, 0, width, height);
    }

    public void Show(int width, int height)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
        _smoothingShader.Use();
        ShaderProgram.BindTexture(_target.Texture.Id);
        _smoothingShader.FillTarget();
    }

    public void Dispose()
    {
        if (_target.Id != 0) UnloadRenderTexture(_target);
        _smoothingShader.Dispose();
    }

    void Resize(int width, int height)
    {
        if (_target.Id != 0) UnloadRenderTexture(_target);
        _target = LoadRenderTexture(width, height);
        SetTextureFilter(_target.Texture, TextureFilter.Bilinear);
        SetTextureWrap(_target.Texture, TextureWrap.Clamp);
    }
}
