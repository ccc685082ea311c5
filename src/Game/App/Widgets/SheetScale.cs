using System.Numerics;

namespace _Game.Scripts;

/// <summary>Enlarges a sheet in wide windows, where it would be small print otherwise, as far as its height allows. Made with every sheet.</summary>
public sealed class SheetScale : ScreenLayout
{
    const float Margin = 200, Most = 1.5f;

    /// <summary>Around the sheet, whose own size belongs to those who open and close it.</summary>
    public UiRect frame = null!;

    public UiRect sheet = null!;

    /// <summary>For sheets that grow while they open.</summary>
    public float leastHeight = 1;

    float _height;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (MathF.Max(sheet.Height, leastHeight) != _height) Arrange(UiCanvas.ScreenSize);
    }

    protected override void Arrange(Vector2 screen)
    {
        _height = MathF.Max(sheet.Height, leastHeight);
        frame.Scale = new(screen.X > screen.Y ? Math.Clamp((screen.Y - Margin) / _height, 1, Most) : 1);
    }
}
