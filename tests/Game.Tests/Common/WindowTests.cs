/*
 * Opens and closes panels, screens and popups and checks what is visible, what can be pressed and
 * what is told to listeners. Each test builds its own windows in a headless world. Windows fade,
 * so most tests act, run the world until the windows rest and only then look; where a check
 * follows at once, that is the point of the test. AddScreen and AssertOpen belong together: the
 * first makes the joystick whose state the second reads.
 */
namespace Quenvar.Tests;

/// <summary>Panels, whole screens and cards.</summary>
public sealed class WindowTests : IDisposable
{
    readonly HeadlessWorld _world = new();

    /// <summary>
    /// Field initialisers run before this body, so the world exists already when the configuration
    /// is replaced. xUnit makes a new instance for each test, which gives each one fresh settings.
    /// </summary>
    public WindowTests() => LaundryRemoteConfig.Current = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void What_waits_for_the_store_is_grey_as_a_whole_and_has_its_colours_back_afterwards()
    {
        var card = Windows.AddPopup("Card", "Title", Style.Blue, 500, 500).Sheet.Sheet.Object;
        var darker = card.Add<UIColorDarker>();
        darker.GetAllCanvasRenderers();
        List<UiGraphic> shown = [];
        List<UiButton> buttons = [];
        card.FindAllInChildren(shown, includesInactive: true);
        card.FindAllInChildren(buttons, includesInactive: true);
        // Assert.All passes on an empty list, so without this line the check of the buttons could
        // succeed with nothing to check.
        Assert.NotEmpty(buttons);
        foreach (bool isWaiting in new[] { true, false })
        {
            darker.SetDark(isWaiting);
            Assert.All(shown, part => Assert.Equal(isWaiting, part.Tint != Rgba.White));
            Assert.All(buttons, button => Assert.Equal(isWaiting, !button.LooksDisabledWhenOff)); // grey on grey would be black
        }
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
        // The late end of the fade-in must not switch anything on again after the close.
        Assert.Equal((false, false, false), (panel.canvasGroup.IsInteractable, panel.canvasGroup.TakesPointer, cover.Object.Active));
    }

    [Fact]
    public void A_screen_that_switches_itself_off_opens_again()
    {
        var screen = AddScreen();
        // The second round is the real test: it fails if switching off leaves the screen in a
        // state from which it can't open.
        for (int round = 0; round < 2; round++)
        {
            screen.Open();
            AssertOpen(screen, true);
            screen.Close();
            AssertOpen(screen, false);
        }
    }

    [Fact]
    public void A_screen_is_not_closed_by_the_press_that_opened_it()
    {
        var screen = AddScreen();
        screen.Open();
        // No frame has passed since Open, so this counts as the same press and is ignored.
        screen.Close();
        AssertOpen(screen, true);
    }

    /// <summary>The second press comes when the screen has faded, but isn't off yet.</summary>
    [Fact]
    public void Whoever_closes_a_screen_twice_can_open_it_again()
    {
        var screen = AddScreen();
        screen.Open();
        AssertOpen(screen, true);
        for (int press = 0; press < 2; press++)
        {
            screen.Close();
            _world.Run(screen.fadeDuration + 0.05f);
        }
        screen.Open();
        AssertOpen(screen, true);
    }

    [Fact]
    public void Whoever_has_closed_a_window_can_press_what_lies_behind_it_at_once()
    {
        var (screen, popup) = (AddScreen(), Windows.AddPopup("Popup", "", Style.Blue, 500, 500).Popup);
        screen.canvasGroup.Object.Active = true;
        // Leaves the pointer resting over the middle of the popup with nothing pressed, so the
        // checks below depend only on which window lies there.
        _world.HoldPointer(popup.popupContent.ScreenCentre);
        _world.ReleasePointer();
        AssertCovers(screen.Open, screen.Close);
        AssertCovers(popup.Show, popup.Hide);

        void AssertCovers(Action open, Action close)
        {
            open();
            _world.RunUntilWindowsRest();
            Assert.True(Ui.IsPointerOver());
            close();
            // Asked before another frame runs: a window has to let the pointer through as soon as
            // it starts to close, not when it has faded.
            Assert.False(Ui.IsPointerOver());
            _world.RunUntilWindowsRest();
        }
    }

    [Fact]
    public void Of_two_windows_the_one_that_came_last_can_be_used_and_Escape_closes_it()
    {
        Popup[] windows = [.. new[] { "First", "Second" }.Select(static name => Windows.AddPopup(name, "Title", Style.Blue, 500, 500).Popup)];
        _world.Step();
        // Both orders are tried, so that the window shown last wins and not the one created last.
        foreach (var (below, above) in new[] { (windows[0], windows[1]), (windows[1], windows[0]) })
        {
            below.Show();
            above.Show();
            _world.RunUntilWindowsRest();
            Assert.True(Ui.CanReach(above.closeButton!));
            Assert.True(Ui.CloseTop());
            _world.RunUntilWindowsRest();
            // The lower window can be reached again, which shows that CloseTop closed the upper
            // one and not this one.
            Assert.True(Ui.CanReach(below.closeButton!));
            below.Hide();
            _world.RunUntilWindowsRest();
        }
    }

    /// <summary>Windows are heard, and whatever else waits for them.</summary>
    [Fact]
    public void A_screen_tells_that_it_opens_and_closes()
    {
        var told = new List<bool>();
        Popup.OnIsAnyPopupShown += told.Add;
        var screen = AddScreen();
        screen.Open();
        _world.RunUntilWindowsRest();
        screen.Close();
        // The world hasn't run since Close, so the closing is told when it begins.
        Assert.Equal([true, false], told);
    }

    /// <summary>
    /// The input manager and its stick are made first because AssertOpen reads the joystick through
    /// InputManager.Instance. The screen is its own panel, so what is switched off after the fade
    /// is the object that carries the fader itself.
    /// </summary>
    PanelFader AddScreen()
    {
        Scenes.Create("Movement", build: made => made.Add<Stick>()).Add<InputManager>();
        var screen = Windows.AddScreen("Screen", "", Style.Blue, 500, 500).Fader;
        screen.panel = screen.Object;
        return screen;
    }

    /// <summary>Whoever has a screen open can't walk.</summary>
    void AssertOpen(PanelFader screen, bool isOpen)
    {
        _world.RunUntilWindowsRest();
        Assert.Equal((isOpen, isOpen ? 1 : 0, !isOpen), (screen.Object.Active, screen.canvasGroup.Alpha, InputManager.Instance.joystick!.Enabled));
    }
}
