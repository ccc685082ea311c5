namespace Quenvar.Art;

/// <summary>Something that is laid out for the shape of the window: when it is switched on, and whenever that shape changes.</summary>
public abstract class ScreenLayout : Component
{
    Vector2 _screen;

    /// <param name="screen">Size of the window in canvas units.</param>
    protected abstract void Arrange(Vector2 screen);

    protected override void OnEnable() => CheckShape();

    protected override void OnFrame() => CheckShape();

    void CheckShape()
    {
        var screen = UiCanvas.ScreenSize;
        if (screen == _screen) return;
        _screen = screen;
        Arrange(screen);
    }
}
