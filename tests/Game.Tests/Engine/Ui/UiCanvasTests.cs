/*
 * Checks when a canvas renews its marks and what it puts into them. The constructor hangs a text
 * on a box and makes sure that three marks come of it. The tests then change one thing, or
 * nothing, and read Drawn again.
 */
namespace Quenvar.Tests;

/// <summary>What a canvas hands to the window to draw: a box with two letters on it.</summary>
public sealed class UiCanvasTests : WorldWithCanvas
{
    readonly UiRect _box;
    readonly UiText _text;

    public UiCanvasTests()
    {
        _box = AddRect("Box", Canvas, new(100));
        _box.Object.Add<UiImage>();
        // The tags draw nothing: one mark for the box and one each for 1 and 2 make three.
        _text = AddRect("Text", _box.Object, new(300, 50)).Object.Add<UiText>(t => t.Text = "<b>12</b>");
        Assert.Equal(3, Drawn.Count);
    }

    CanvasMarks Drawn => Canvas.Find<UiCanvas>()!.Marks;

    [Fact]
    public void An_unchanged_canvas_is_not_painted_anew()
    {
        var contents = Canvas.Find<UiCanvas>()!.Contents;
        int version = contents.Version;
        World.Step(3);
        // Marks are read once more, so that a repaint made on reading would show in the version
        // too.
        _ = Drawn;
        Assert.Equal(version, contents.Version);
    }

    [Fact]
    public void A_text_that_changes_is_painted_anew()
    {
        _text.Text = "123";
        Assert.Equal(4, Drawn.Count);
    }

    [Fact]
    public void What_moves_is_painted_where_it_is()
    {
        _box.Object.LocalPosition += Vector3.UnitX;
        // The middle of 1080 units is 540, and the box has moved by one.
        Assert.Equal(541, Drawn.Marks[0].Area.X, 0.01f);
    }

    [Fact]
    public void What_is_switched_off_is_gone_with_all_that_hangs_on_it()
    {
        _box.Object.Active = false;
        Assert.Equal(0, Drawn.Count);
    }
}
