namespace Quenvar.Tests;

/// <summary>Whatever the player presses and how fast, no window may end up in the way unseen.</summary>
public sealed class WindowTests : IDisposable
{
    readonly HeadlessWorld _world = new();

    public WindowTests() => LaundryRemoteConfig.Current = new LaundryRemoteConfig();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_popup_shown_while_it_shrinks_comes_back_and_a_hidden_one_catches_no_press()
    {
        var popup = Windows.AddPopup("Popup", "", Style.Blue, 500, 500).Popup;
        _world.Step();
        popup.Show();
        _world.RunUntilWindowsRest();
        popup.Hide();
        _world.Run(0.2f);
        popup.Show();
        _world.RunUntilWindowsRest();
        Assert.Equal((Popup.State.Showing, true, 1f), (popup.state, popup.popupContent.Object.IsActiveInScene, popup.popupContent.Scale.X));

        popup.Hide(isAnimated: false, isSilent: false);
        _world.Step();
        _world.HoldPointer(new(100, 100));
        _world.Step();
        Assert.False(Ui.IsPointerOver());
    }

    [Fact]
    public void Nobody_walks_behind_an_open_window_and_one_that_is_switched_off_holds_nobody()
    {
        var stick = Scenes.Create("Stick").Add<Stick>();
        var popup = Windows.AddPopup("Popup", "", Style.Blue, 500, 500).Popup;
        _world.Stick = Vector2.UnitX;
        _world.Step(2);
        Assert.Equal(1, stick.Horizontal);
        popup.Show();
        _world.Step();
        Assert.Equal(0, stick.Horizontal);
        popup.Hide(0.5f);
        popup.Object.Active = false;
        _world.Step();
        Assert.Equal(1, stick.Horizontal);
        _world.RunUntilWindowsRest();
        Assert.Equal(Popup.State.Hidden, popup.state);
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

    [Fact]
    public void A_panel_closed_while_it_fades_in_cannot_be_used()
    {
        var layer = Elements.AddLayer("Layer", 0).Object;
        var cover = Elements.AddHolder(layer, "Cover");
        var panel = layer.Add<UIPanel>(it =>
        {
            it.closingObj = cover.Object;
            it.canvasGroup = cover.Object.Add<UiGroup>();
        });
        _world.Step();
        panel.Open();
        _world.Run(0.9f);
        panel.Close();
        _world.Run(2); // longer than such panels fade
        Assert.Equal((false, false, false), (panel.canvasGroup.IsInteractable, panel.canvasGroup.TakesPointer, cover.Object.Active));
    }

    [Fact]
    public void A_screen_that_switches_itself_off_opens_again()
    {
        var input = Scenes.Create("Movement", build: made => made.Add<Stick>()).Add<InputManager>();
        var screen = Windows.AddScreen("Screen", "", Style.Blue, 500, 500).Fader;
        screen.panel = screen.Object;
        for (int round = 0; round < 2; round++)
        {
            screen.Open();
            _world.RunUntilWindowsRest();
            Assert.Equal((true, false), (screen.Object.Active, input.joystick!.Enabled));
            screen.Close();
            _world.RunUntilWindowsRest();
            Assert.Equal((false, true), (screen.Object.Active, input.joystick!.Enabled));
        }
    }
}
