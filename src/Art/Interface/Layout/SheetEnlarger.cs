namespace Quenvar.Art;

/// <summary>Enlarges a sheet in wide windows, where it would be small print otherwise, as far as its height allows. Made with every sheet.</summary>
public sealed class SheetEnlarger : ScreenLayout
{
    const float Margin = 200, MaxScale = 1.5f;

    /// <summary>The frame around the sheet, which is enlarged: the sheet's own size belongs to those who open and close it.</summary>
    public UiRect frame = null!;

    public UiRect sheet = null!;

    /// <summary>Height that the sheet gets at least, for those that grow while they open.</summary>
    public float minHeight = 1;

    Vector2 _size;

    Vector2 Size => Vector2.Max(sheet.Size, new(1, minHeight));

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Size != _size) Arrange(UiCanvas.ScreenSize);
    }

    protected override void Arrange(Vector2 screen)
    {
        _size = Size;
        var room = (screen - new Vector2(Margin)) / _size;
        frame.Scale = new(screen.X > screen.Y ? Math.Clamp(MathF.Min(room.X, room.Y), 1, MaxScale) : 1);
    }
}
