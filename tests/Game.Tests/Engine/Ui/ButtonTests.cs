/*
 * Checks which presses reach a button and which are kept from it. The constructor puts the button
 * into a holder in the middle of the canvas; the tests then place something in the way, or change
 * the button during a press, and read the click count. Input.IsPointerTaken tells whether the
 * interface has claimed the press, which decides if it may steer the player.
 */
namespace Quenvar.Tests;

/// <summary>A button in the middle of the screen, which counts its clicks.</summary>
public sealed class ButtonTests : WorldWithCanvas
{
    readonly UiRect _holder;
    readonly UiButton _button;
    int _clicks;

    public ButtonTests()
    {
        _holder = AddRect("Holder", Canvas, new(300));
        var rect = AddRect("Button", _holder.Object, new(200));
        rect.Object.Add<UiImage>();
        _button = rect.Object.Add<UiButton>();
        _button.onClick.Add(() => _clicks++);
    }

    [Fact]
    public void A_button_is_clicked_also_on_its_caption_and_while_time_stands_still()
    {
        Clock.TimeScale = 0;
        AddRect("Label", _button.Object, new(200)).Object.Add<UiText>(t =>
        {
            t.Text = "OK";
            t.TakesPointer = true;
        });
        Click(Middle);
        Assert.Equal((1, _button.Object), (_clicks, Ui.Selected));
    }

    /// <summary>
    /// Each obstacle is a function of the test, because this static data exists apart from the
    /// instance whose button it has to block.
    /// </summary>
    public static TheoryData<string, Action<ButtonTests>> Obstacles => new()
    {
        { "a transparent cover", it => it.Cover() },
        { "scaled to nothing", it => it._button.Rect.Scale = Vector2.Zero },
        { "a group that is not in use", it => it._holder.Object.Add<UiGroup>(g => g.IsInteractable = false) },
        { "outside its mask", it => it.MoveOutOfMask() },
        { "a canvas above its own", it => it.CoverFromCanvas(5) },
    };

    [Theory, MemberData(nameof(Obstacles))]
    public void Nobody_clicks_a_button_that_he_cannot_reach(string obstacle, Action<ButtonTests> putInTheWay)
    {
        putInTheWay(this);
        Click(Middle);
        Assert.True(_clicks == 0, $"It was clicked in spite of {obstacle}");
        Assert.NotSame(_button.Object, Ui.Selected);
    }

    /// <summary>Such as of somebody who walks by short drags over what opens it.</summary>
    [Fact]
    public void A_window_that_opens_under_quick_presses_beside_the_interface_takes_none_of_them_at_first()
    {
        _holder.Object.Active = false;
        Click(Middle);
        _holder.Object.Active = true;
        Ui.AddCloser(static () => true);
        // Clicks about 0.3 and 0.6 seconds after the opening are refused and the one at about 0.9
        // counts. It follows a refused click by only 0.3 seconds, so refused clicks do not prolong
        // the wait.
        for (int i = 0; i < 2; i++)
        {
            World.Run(0.3f);
            Click(Middle);
        }
        Assert.Equal(0, _clicks);
        World.Run(0.3f);
        Click(Middle);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void A_cover_that_lets_the_pointer_pass_is_in_nobodys_way()
    {
        Cover().Object.Add<UiGroup>(g => g.TakesPointer = false);
        Click(Middle);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void A_window_that_comes_by_itself_takes_no_click_that_was_meant_for_something_else()
    {
        Ui.AddCloser(static () => true);
        Click(Middle);
        Assert.Equal(0, _clicks);
        World.Run(0.8f);
        Click(Middle);
        // The click just before hit the button, so this window counts as its result and takes the
        // next click without a wait.
        Ui.AddCloser(static () => true); // opened by the click
        Click(Middle);
        Assert.Equal(2, _clicks);
    }

    [Fact]
    public void A_canvas_below_is_in_nobodys_way()
    {
        // The cover is added after the holder and would otherwise lie on top; only its lower
        // canvas order, 3 against 4, puts it beneath.
        CoverFromCanvas(3);
        Click(Middle);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void A_press_that_begins_beside_a_button_clicks_nothing_and_steers_the_player()
    {
        Drag(Corner, Middle);
        Assert.Equal((0, false), (_clicks, Input.IsPointerTaken));
    }

    [Fact]
    public void A_press_that_ends_beside_its_button_is_taken_back()
    {
        Drag(Middle, Corner);
        // Where a press begins decides who owns it: it stays taken although it ends beside the
        // button.
        Assert.Equal((0, true), (_clicks, Input.IsPointerTaken));
    }

    [Fact]
    public void A_button_that_is_switched_off_under_the_finger_is_not_clicked()
    {
        World.HoldPointer(Middle);
        World.Step(2);
        _button.IsInteractable = false;
        World.ReleasePointer();
        World.Step();
        Assert.Equal(0, _clicks);
    }

    [Fact]
    public void A_button_that_comes_into_use_under_the_finger_is_not_clicked()
    {
        // Both the beginning and the end of a press must find the button in use.
        _button.IsInteractable = false;
        World.HoldPointer(Middle);
        World.Step(2);
        _button.IsInteractable = true;
        World.ReleasePointer();
        World.Step();
        Assert.Equal(0, _clicks);
    }

    [Fact]
    public void What_stops_the_game_can_be_closed_by_a_press()
    {
        var ad = new ClosableAd();
        _button.onClick.Add(() => ad.IsOpen = false);
        App.Suspend(ad);
        // Game time must not move, which shows that the click was handled while the game was still
        // suspended.
        double before = Clock.GameTime;
        Click(Middle);
        Assert.Equal((false, before), (ad.IsOpen, Clock.GameTime));
    }

    UiRect Cover()
    {
        var cover = AddRect("Cover", Canvas, new(500));
        // Fully transparent, yet it still catches the pointer.
        cover.Object.Add<UiImage>(i => i.Alpha = 0);
        return cover;
    }

    /// <param name="order">The button's own canvas has 4.</param>
    void CoverFromCanvas(int order)
    {
        Cover().Object.Add<UiCanvas>(c => c.SortingOrder = order);
        _holder.Object.Add<UiCanvas>(c => c.SortingOrder = 4);
    }

    void MoveOutOfMask()
    {
        _holder.Object.Add<UiMask>();
        // The two shifts cancel out, so the button stays under the pointer. The mask, 300 high,
        // now begins 110 units from the middle, beyond the button's half height of 100.
        _holder.AnchoredPosition = new(0, 260);
        _button.Rect.AnchoredPosition = new(0, -260);
    }

    sealed class ClosableAd : IOverlay
    {
        public bool IsOpen = true;
        public bool Advance(float seconds) => IsOpen;
    }
}
