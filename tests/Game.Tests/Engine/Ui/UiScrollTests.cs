/*
 * Checks how a scroll area moves by dragging, gliding, its bar and the wheel, and how that is kept
 * apart from clicks. The constructor builds window, contents and bar as centred elements and
 * starts at progress 0; LayDown turns the same setup on its side. Progress runs from 0 to 1 over
 * the 1200 units by which the contents are longer than the window. A button on the contents counts
 * clicks, so that a drag mistaken for a click would be noticed.
 */
namespace Quenvar.Tests;

/// <summary>A window of 400 units onto contents four times as long, with a bar beside it.</summary>
public sealed class UiScrollTests : WorldWithCanvas
{
    readonly UiRect _window, _content, _bar, _handle;
    readonly UiScroll _scroll;
    int _clicks;

    public UiScrollTests()
    {
        _window = AddRect("Window", Canvas, new(400));
        _window.Object.Add<UiImage>();
        _content = AddRect("Content", _window.Object, new(400, 1600));
        _content.Object.Add<UiImage>();
        _content.Object.Add<UiButton>().onClick.Add(() => _clicks++);
        _bar = AddRect("Bar", Canvas, new(20, 400));
        _bar.AnchoredPosition = new(230, 0);
        _bar.Object.Add<UiImage>();
        _handle = AddRect("Handle", _bar.Object, default);
        _handle.Fill();
        _scroll = _window.Object.Add<UiScroll>(it =>
        {
            it.Content = _content;
            it.Bar = _bar.Object.Add<UiScrollBar>(b => b.Handle = _handle);
        });
        _scroll.Progress = 0;
    }

    [Fact]
    public void Dragging_moves_the_contents_and_clicks_none_of_them()
    {
        Drag(Middle, Middle + new Vector2(0, 100));
        // 100 pixels are 150 units, about 0.125 of the way, to which some gliding may be added.
        Assert.InRange(_scroll.Progress, 0.1f, 0.9f);
        Assert.Equal(0, _clicks);
    }

    [Fact]
    public void Contents_move_on_for_a_while_when_they_are_let_go_and_stop_at_their_end()
    {
        LetGlide();
        // Both drags together make 700 pixels or 1050 units, 0.875 of the way, so the glide has to
        // cover the rest.
        Drag(Middle, Middle + new Vector2(0, 600));
        World.WaitUntil(() => _scroll.Progress == 1, 1);
        World.AssertStays(() => _scroll.Progress == 1, 1);
        Click(Middle); // nothing glides any more
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void A_press_on_contents_that_glide_stops_them_and_clicks_nothing()
    {
        LetGlide();
        // This press only stops the glide; the same click counts once the contents stand still.
        Click(Middle);
        float stopped = _scroll.Progress;
        World.AssertStays(() => _scroll.Progress == stopped, 1);
        Assert.Equal(0, _clicks);
        Click(Middle);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void At_the_end_the_last_of_the_contents_stands_at_the_windows_edge()
    {
        _scroll.Progress = 1;
        // Window and contents share their centre at 0, so their lower edges meet at (1600 - 400) /
        // 2.
        Assert.Equal(600, _content.AnchoredPosition.Y, 0.01f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_scroll_area_follows_its_bar(bool isVertical)
    {
        if (!isVertical) LayDown();
        var end = isVertical ? -Vector2.UnitY : Vector2.UnitX;
        // The handle is 100 long on a bar of 400, so its centre travels from 150 on one side to
        // 150 on the other. Dragging it from its start to the middle is half of that.
        Drag(PixelOfBar(-end * 150), PixelOfBar(Vector2.Zero));
        Assert.Equal(0.5f, _scroll.Progress, 0.01f);
        AssertNear(PixelOfBar(Vector2.Zero), _handle.ScreenCentre);
    }

    [Fact]
    public void The_bars_handle_shows_how_much_of_the_contents_is_seen()
    {
        World.Step();
        // The window shows 400 of 1600 units, and the handle takes the same quarter of the bar.
        Assert.Equal((100, 0.25f), (MathF.Round(_handle.Height), _scroll.VisibleShare));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_wheel_moves_only_what_the_pointer_is_on(bool isPointerOnIt)
    {
        World.HoldPointer(isPointerOnIt ? _window.ScreenCentre : Corner);
        World.TurnWheel(-1);
        World.Step();
        Assert.Equal(isPointerOnIt, _scroll.Progress > 0.1f);
    }

    void LayDown()
    {
        (_content.Size, _bar.Size, _bar.AnchoredPosition) = (new(1600, 400), new(400, 20), new(0, -230));
        (_scroll.IsVertical, _scroll.IsHorizontal) = (false, true);
        // Progress is set again only after the sizes and the direction have changed, so that it
        // places the contents along the new axis.
        _scroll.Progress = 0;
    }

    Vector2 PixelOfBar(Vector2 unitsFromCentre) => WithoutDepth(_bar.Object.ToWorld(new(unitsFromCentre, 0)));

    /// <summary>Drags the contents and lets them go, until they have moved on by themselves.</summary>
    void LetGlide()
    {
        Drag(Middle, Middle + new Vector2(0, 100));
        float letGo = _scroll.Progress;
        // 0.05 is 60 units that the contents must cover with no pointer on them; a caller thus
        // finds them still in motion.
        World.WaitUntil(() => _scroll.Progress > letGo + 0.05f, 1);
    }
}
