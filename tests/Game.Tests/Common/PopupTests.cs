namespace Quenvar.Tests;

/// <summary>Whatever the player presses and how fast, no window may end up in the way unseen.</summary>
public sealed class PopupTests : IDisposable
{
    readonly HeadlessWorld _world = new();
    readonly Popup _popup;

    public PopupTests()
    {
        LaundryRemoteConfig.Current = new();
        _popup = Windows.AddPopup("Popup", "", Style.Blue, 500, 500).Popup;
        _world.Step();
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_window_shown_while_it_shrinks_comes_back()
    {
        _popup.Show();
        _world.RunUntilWindowsRest();
        _popup.Hide();
        _world.Run(0.2f);
        _popup.Show();
        _world.RunUntilWindowsRest();
        Assert.Equal((Popup.State.Showing, true, 1f), (_popup.state, _popup.popupContent.Object.IsActiveInScene, _popup.popupContent.Scale.X));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_hidden_window_catches_no_press(bool isAnimated)
    {
        _popup.Show();
        _world.RunUntilWindowsRest();
        _popup.Hide(isAnimated, isSilent: false);
        _world.RunUntilWindowsRest();
        _world.HoldPointer(new(100, 100));
        _world.Step();
        Assert.False(Ui.IsPointerOver());
    }

    [Fact]
    public void A_window_opens_and_closes_when_it_was_asked_to()
    {
        _popup.Show(0.5f);
        _world.AssertStays(() => _popup.state == Popup.State.Hidden, 0.4f);
        _world.WaitUntil(() => _popup.state == Popup.State.Showing, 0.2f);
        _popup.Hide(0.5f);
        _world.AssertStays(() => _popup.state == Popup.State.Showing, 0.4f);
        _world.WaitUntil(() => _popup.state == Popup.State.Hidden, 0.2f);
    }

    [Fact]
    public void A_key_closes_the_window_unless_it_is_locked()
    {
        _popup.Show();
        _popup.closeLock = true;
        Assert.False(Ui.CloseTop());
        Assert.Equal(Popup.State.Showing, _popup.state);
        _popup.closeLock = false;
        Assert.True(Ui.CloseTop());
        Assert.Equal(Popup.State.Hidden, _popup.state);
    }

    [Fact]
    public void A_window_takes_no_key_while_it_is_switched_off()
    {
        _popup.Show();
        _popup.Object.Active = false;
        Assert.False(Ui.CloseTop());
        _popup.Object.Active = true;
        Assert.True(Ui.CloseTop());
    }

    [Fact]
    public void Nobody_walks_behind_an_open_window()
    {
        var stick = HoldStick();
        Assert.Equal(1, stick.Horizontal);
        _popup.Show();
        _world.Step();
        Assert.Equal(0, stick.Horizontal);
    }

    [Fact]
    public void A_window_that_is_switched_off_before_it_closes_holds_nobody()
    {
        var stick = HoldStick();
        _popup.Show();
        _popup.Hide(0.5f);
        _popup.Object.Active = false;
        _world.Step();
        Assert.Equal(1, stick.Horizontal);
        _world.RunUntilWindowsRest();
        Assert.Equal(Popup.State.Hidden, _popup.state);
    }

    [Fact]
    public void Only_the_top_window_shows_and_the_one_below_comes_back()
    {
        var (lower, upper) = (Windows.AddPopup("Lower", "", Style.Blue, 500, 900), Windows.AddPopup("Upper", "", Style.Blue, 500, 500));
        _world.Step();
        lower.Popup.Show();
        upper.Popup.Show();
        _world.RunUntilWindowsRest();
        Assert.Equal((0, 1), (Opacity(lower), Opacity(upper)));
        upper.Popup.Hide();
        _world.RunUntilWindowsRest();
        Assert.Equal(1, Opacity(lower));

        static float Opacity(PopupParts window) => window.Sheet.Sheet.Find<UiGroup>()!.Alpha;
    }

    Stick HoldStick()
    {
        var stick = Scenes.Create("Stick").Add<Stick>();
        _world.Stick = Vector2.UnitX;
        _world.Step(2);
        return stick;
    }
}
