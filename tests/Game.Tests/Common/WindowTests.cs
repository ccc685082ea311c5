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
    public void A_popup_opens_and_closes_in_its_time_and_by_key_though_its_object_was_off_meanwhile()
    {
        var popup = Windows.AddPopup("Popup", "", Style.Blue, 500, 500).Popup;
        _world.Step();
        popup.Show(0.5f);
        _world.AssertStays(() => popup.state == Popup.State.Hidden, 0.4f);
        _world.WaitUntil(() => popup.state == Popup.State.Showing, 0.2f);
        popup.Object.Active = false;
        Assert.False(Ui.CloseTop());
        popup.Object.Active = true;
        popup.closeLock = true;
        Assert.False(Ui.CloseTop());
        Assert.Equal(Popup.State.Showing, popup.state);
        popup.closeLock = false;
        Assert.True(Ui.CloseTop());
        Assert.Equal(Popup.State.Hidden, popup.state);

        popup.Show();
        popup.Hide(0.5f);
        _world.AssertStays(() => popup.state == Popup.State.Showing, 0.4f);
        _world.WaitUntil(() => popup.state == Popup.State.Hidden, 0.2f);
    }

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
        Assert.NotEmpty(buttons);
        foreach (bool isWaiting in new[] { true, false })
        {
            darker.SetDark(isWaiting);
            Assert.All(shown, part => Assert.Equal(isWaiting, part.Tint != Rgba.White));
            Assert.All(buttons, button => Assert.Equal(isWaiting, !button.LooksDisabledWhenOff)); // grey on grey would be black
        }
    }

    [Fact]
    public void What_somebody_holds_off_the_screen_stays_away_until_nobody_does()
    {
        var layer = Elements.AddLayer("Layer", 0).Object;
        UiGroup[] parts = [AddPart(), AddPart()];
        var fader = layer.Add<UiFader>(it => it.canvasGroups.Add(parts[0]));
        _world.Step();
        for (int ask = 0; ask < 2; ask++) fader.activityHandler.SetDisabled(1); // who asks twice holds once
        fader.activityHandler.SetDisabled(2);
        fader.Add(parts[1]);
        AssertShown(false);
        fader.activityHandler.SetEnabled(1);
        AssertShown(false);
        fader.activityHandler.SetEnabled(2);
        _world.Run(0.2f);
        fader.activityHandler.SetDisabled(1); // while all of it is still coming back
        AssertShown(false);
        fader.activityHandler.SetEnabled(1);
        AssertShown(true);

        UiGroup AddPart() => Elements.AddHolder(layer).Object.Add<UiGroup>();

        void AssertShown(bool isShown)
        {
            _world.RunUntilWindowsRest();
            Assert.All(parts, part => Assert.Equal((isShown ? 1 : 0, isShown, isShown), (part.Alpha, part.IsInteractable, part.TakesPointer)));
        }
    }

    [Fact]
    public void A_button_sinks_under_the_finger_and_rises_when_that_leaves_or_it_is_switched_off()
    {
        var holder = Elements.AddHolder(Elements.AddLayer("Layer", 0).Object, "Button");
        holder.Object.Add<UiButton>();
        holder.AnchoredPosition = new(0, 50);
        var (icon, text) = (Elements.AddIcon(holder.Object, null), Elements.AddText(holder.Object, "", new()));
        var button = holder.Object.Add<AnimatedButton>(it => it.iconImage = icon);
        _world.Step();
        foreach (var letGo in new Action[] { button.OnPointerUp, button.OnPointerExit, () => button.IsEnabled = false })
        {
            button.OnPointerDown();
            Assert.Equal(50 - button.clickDownButtonPos, holder.AnchoredPosition.Y);
            letGo();
            Assert.Equal(50, holder.AnchoredPosition.Y);
        }
        button.OnPointerDown();
        Assert.Equal(50, holder.AnchoredPosition.Y);

        button.SetButtonPos();
        Assert.Equal((button._secondIconPos, button._secondTextPos), (icon.Rect.AnchoredPosition, text.Rect.AnchoredPosition));
        button.ResetButtonPos();
        Assert.Equal((button._firstIconPos, button._firstTextPos), (icon.Rect.AnchoredPosition, text.Rect.AnchoredPosition));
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
            screen.Close(); // too early
            _world.RunUntilWindowsRest();
            Assert.Equal((true, 1, false), (screen.Object.Active, screen.canvasGroup.Alpha, input.joystick!.Enabled));
            screen.Close();
            _world.RunUntilWindowsRest();
            Assert.Equal((false, 0, true), (screen.Object.Active, screen.canvasGroup.Alpha, input.joystick!.Enabled));
        }
    }
}
