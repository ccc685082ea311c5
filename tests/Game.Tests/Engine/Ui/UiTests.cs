/*
 * Runs the user interface in a world without a window: layout, clicks, scrolling, controls, text
 * entry, repainting and panels in the scene. Each test hangs elements on the shared canvas with
 * AddRect, acts through code or through the pointer and keys of _world, and compares what comes
 * out. Input takes effect as the world steps; Click and Drag do their own steps, while a test that
 * holds the pointer or a key must step by itself. Positions on a canvas are compared in pixels,
 * sizes in units, and 720 x 1280 pixels show 1080 x 1920 units.
 */
namespace Quenvar.Tests;

public sealed class UiTests : IDisposable
{
    /// <summary>
    /// Fields are set in the order they are written, so the world exists before the first object is
    /// created. The canvas must stay below it.
    /// </summary>
    readonly HeadlessWorld _world = new();
    readonly SceneObject _canvas = Scenes.Create("Canvas", null, o => o.Add<UiCanvas>()).Object;

    /// <summary>
    /// Xunit builds a new instance for each test case and disposes of it afterwards, so a world
    /// lasts for one case.
    /// </summary>
    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(720, 1280, 1080, 1920)]
    [InlineData(1920, 1080, 1920 / 0.5625f, 1920)]
    [InlineData(540, 1920, 1080, 3840)]
    public void Windows_of_any_shape_show_at_least_the_reference_size(int width, int height, float unitsWide, float unitsHigh)
    {
        var corner = AddRect("Corner", _canvas, new(100, 50));
        corner.Anchor = Vector2.One;
        corner.Pivot = Vector2.One;
        var filling = AddRect("Filling", _canvas, default);
        filling.Fill(left: 10, top: 20);

        // The elements are placed before the window changes, so the checks below see whether they
        // follow it.
        Screen.Resize(width, height);

        AssertNear(new(unitsWide, unitsHigh), _canvas.Find<UiCanvas>()!.Size);
        // The corner is checked in pixels and the filling in units: at 540 x 1920 they give 540,
        // 1920 and 1070, 3820.
        AssertNear(new(width, height), WithoutDepth(corner.Position));
        AssertNear(new(unitsWide - 10, unitsHigh - 20), filling.Size);
    }

    [Fact]
    public void Elements_moved_on_the_screen_keep_their_place_in_another_canvas()
    {
        var other = Scenes.Create("Other", null, o => o.Add<UiCanvas>()).Object;
        var panel = AddRect("Panel", other, new(400));
        panel.AnchoredPosition = new(100, 200);
        var icon = AddRect("Icon", _canvas, new(50));

        icon.Position = panel.Position;
        AssertNear(new(100, 200), icon.AnchoredPosition);

        icon.Object.SetParent(panel.Object);
        // The icon already lay on the panel's centre, so keeping its place means standing at 0 in
        // its new parent.
        AssertNear(Vector2.Zero, icon.AnchoredPosition);
        panel.AnchoredPosition = Vector2.Zero;
        // With the panel back in the middle of its canvas, its new child must be at the middle
        // pixel too.
        AssertNear(new(360, 640), WithoutDepth(icon.Position));
    }

    [Fact]
    public void Hiding_an_entry_moves_the_others_when_they_are_read()
    {
        var column = AddRect("Column", _canvas, new(200, 1000));
        column.Object.Add<UiColumn>(c =>
        {
            c.Spacing = 10;
            c.Padding = new(5);
            c.Widths = ChildSize.Fill;
        });
        column.FitsHeight = true;
        var entries = Enumerable.Range(0, 3).Select(i => AddRect($"Entry {i}", column.Object, new(50, 100))).ToArray();
        // 3 * 100 + 2 * 10 + 2 * 5 = 330 high; the entries fill 200 - 2 * 5 = 190.
        AssertNear(new(200, 330), column.Size);
        AssertNear(new(190, 100), entries[2].Size);
        float before = entries[2].AnchoredPosition.Y;

        entries[1].Object.Active = false;

        // Y grows upwards: the third entry rises by one entry and one gap, 100 + 10, into the
        // place of the hidden one.
        Assert.Equal(before + 110, entries[2].AnchoredPosition.Y, 0.01f);
        Assert.Equal(220, column.Height, 0.01f);

        // The column is hidden first, so the new order has to show in the places although nobody
        // sees it. Entry 1 goes last, and entry 2 stays where it had moved up to.
        column.Object.Active = false;
        entries[1].Object.Active = true;
        entries[1].Object.SetSiblingIndex(2);
        Assert.Equal(before + 110, entries[2].AnchoredPosition.Y, 0.01f);
        Assert.Equal(before, entries[1].AnchoredPosition.Y, 0.01f);
    }

    [Theory]
    [InlineData("nothing", true)]
    [InlineData("transparent overlay", false)]
    [InlineData("overlay in a group that lets pointers pass", true)]
    [InlineData("scaled to 0", false)]
    [InlineData("group not interactable", false)]
    [InlineData("outside its mask", false)]
    [InlineData("canvas above", false)]
    public void Buttons_get_only_the_clicks_meant_for_them(string obstacle, bool isClicked)
    {
        // Game time stands still in all these cases, so clicks must not depend on it.
        Clock.TimeScale = 0;
        var holder = AddRect("Holder", _canvas, new(300));
        var button = AddRect("Button", holder.Object, new(200));
        button.Object.Add<UiImage>();
        // The label covers the whole button and takes the pointer itself, yet the button above it
        // in the hierarchy must still get the click.
        AddRect("Label", button.Object, new(200)).Object.Add<UiText>(t =>
        {
            t.Text = "OK";
            t.TakesPointer = true;
        });
        int clicks = 0;
        button.Object.Add<UiButton>().onClick.Add(() => clicks++);
        // Lays an invisible image over the click point. It is created after the holder and so lies
        // in front of it; its alpha of 0 does not let the press through.
        UiRect Overlay()
        {
            var overlay = AddRect("Overlay", _canvas, new(500));
            overlay.Object.Add<UiImage>(i => i.Alpha = 0);
            return overlay;
        }
        switch (obstacle)
        {
            case "transparent overlay": Overlay(); break;
            case "overlay in a group that lets pointers pass": Overlay().Object.Add<UiGroup>(g => g.TakesPointer = false); break;
            case "scaled to 0": button.Scale = Vector2.Zero; break;
            case "group not interactable": holder.Object.Add<UiGroup>(g => g.IsInteractable = false); break;
            // Holder and button move by 260 in opposite directions, so the button stays under the
            // click. The holder now reaches from 110 to 410 units above the middle, and its mask
            // cuts the button off there.
            case "outside its mask":
                holder.Object.Add<UiMask>();
                holder.AnchoredPosition = new(0, 260);
                button.AnchoredPosition = new(0, -260);
                break;
            // Both get a canvas of their own, and the order 5 of the overlay beats the 4 of the
            // button's holder.
            case "canvas above":
                Overlay().Object.Add<UiCanvas>(c => c.SortingOrder = 5);
                holder.Object.Add<UiCanvas>(c => c.SortingOrder = 4);
                break;
        }

        Click(new(360, 640));

        Assert.Equal(isClicked ? 1 : 0, clicks);
        // Selection goes with the click: a press that does not reach the button does not select it
        // either.
        Assert.Equal(isClicked, Ui.Selected == button.Object);
    }

    [Fact]
    public void A_press_clicks_only_what_it_began_on()
    {
        var button = AddRect("Button", _canvas, new(200));
        button.Object.Add<UiImage>();
        int clicks = 0;
        button.Object.Add<UiButton>().onClick.Add(() => clicks++);

        // A press that began beside the button is not taken by the interface, even though it ends
        // on the button. The reverse drag is taken, but clicks nothing because it ends elsewhere.
        Drag(new(10, 10), new(360, 640));
        Assert.False(Input.IsPointerTaken);
        Drag(new(360, 640), new(10, 10));
        Assert.True(Input.IsPointerTaken);
        _world.HoldPointer(new(360, 640));
        _world.Step(2);
        // The press began while the button could be used; what counts for the click is its state
        // at the release.
        button.Object.Find<UiButton>()!.IsInteractable = false; // meanwhile
        _world.ReleasePointer();
        _world.Step();
        Assert.Equal(0, clicks);
    }

    sealed class ClosableAd : IOverlay
    {
        public bool IsOpen = true;
        /// <summary>
        /// The result tells whether the overlay stays, so the button closes it just by setting
        /// IsOpen to false.
        /// </summary>
        public bool Advance(float seconds) => IsOpen;
    }

    [Fact]
    public void Overlays_that_stop_the_game_can_be_closed_by_a_press()
    {
        var ad = new ClosableAd();
        var button = AddRect("Close", _canvas, new(200));
        button.Object.Add<UiImage>();
        button.Object.Add<UiButton>().onClick.Add(() => ad.IsOpen = false);
        App.Suspend(ad);
        double before = Clock.GameTime;

        Click(button.ScreenCentre);
        Assert.False(ad.IsOpen);
        // The click took five steps of the world, and game time stood still in all of them, the
        // closing one included.
        Assert.Equal(before, Clock.GameTime);
    }

    [Fact]
    public void Scrolling_moves_the_contents_and_clicks_nothing()
    {
        var window = AddRect("Window", _canvas, new(600));
        window.Object.Add<UiImage>();
        var content = AddRect("Content", window.Object, new(600, 1500));
        // Held at the top middle of the window, the contents stand at 0 at the start and at 1500 -
        // 600 = 900 at the end. The share in view is 600 / 1500.
        content.Anchor = new(0.5f, 1);
        content.Pivot = new(0.5f, 1);
        content.Object.Add<UiImage>();
        int clicks = 0;
        content.Object.Add<UiButton>().onClick.Add(() => clicks++);
        var scroll = window.Object.Add<UiScroll>(s => s.Content = content);

        Drag(new(360, 600), new(360, 700));
        // 100 pixels are 150 of 900 units, about 0.17.
        Assert.InRange(scroll.Progress, 0.1f, 0.9f);
        Assert.Equal(0, clicks);

        scroll.Progress = 1;
        Assert.Equal(900, content.AnchoredPosition.Y, 0.01f);
        Assert.Equal(0.4f, scroll.VisibleShare, 0.001f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_scroll_area_follows_its_bar_and_the_wheel_while_the_pointer_is_on_it(bool isVertical)
    {
        var window = AddRect("Window", _canvas, new(400));
        window.Object.Add<UiImage>();
        var content = AddRect("Content", window.Object, isVertical ? new(400, 1600) : new(1600, 400));
        var bar = AddRect("Bar", _canvas, isVertical ? new(20, 400) : new(400, 20));
        bar.AnchoredPosition = isVertical ? new(230, 0) : new(0, -230);
        bar.Object.Add<UiImage>();
        var handle = AddRect("Handle", bar.Object, default);
        handle.Fill();
        var scroll = window.Object.Add<UiScroll>(it =>
        {
            it.Content = content;
            it.IsVertical = isVertical;
            it.IsHorizontal = !isVertical;
            it.Bar = bar.Object.Add<UiScrollBar>(b => b.Handle = handle);
        });
        // Points to the end of the bar: downwards or to the right. The handle's centre starts 150
        // units before the middle, as it is 100 long on a bar of 400.
        Vector2 end = isVertical ? -Vector2.UnitY : Vector2.UnitX;
        var (start, middle) = (PixelOf(bar, -end * 150), PixelOf(bar, Vector2.Zero));
        // Set once contents and bar are known, so that the handle stands at its start when the
        // drag takes hold of it.
        scroll.Progress = 0;

        Drag(start, middle);
        Assert.Equal(0.5f, scroll.Progress, 0.01f);
        Assert.Equal(new(100), isVertical ? new(handle.Height) : new Vector2(handle.Width));
        AssertNear(middle, handle.ScreenCentre);

        // The pointer was last on the bar, 220 to 240 units from the middle, while the window ends
        // at 200. The wheel must therefore move nothing yet.
        _world.TurnWheel(-1);
        _world.Step();
        Assert.Equal(0.5f, scroll.Progress, 0.01f);
        _world.HoldPointer(window.ScreenCentre);
        _world.TurnWheel(-1);
        _world.Step();
        // One turn of the wheel moves between 120 and 240 of the 1200 units.
        Assert.InRange(scroll.Progress, 0.6f, 0.7f);
    }

    [Fact]
    public void Controls_tell_only_real_changes()
    {
        var heard = new List<string>();
        var toggle = AddRect("Toggle", _canvas, new(100)).Object.Add<UiToggle>();
        toggle.Object.Add<UiImage>();
        toggle.onValueChanged.Add(on => heard.Add($"{on}"));
        var slider = AddRect("Slider", _canvas, new(100)).Object.Add<UiSlider>(s => s.MaxValue = 10);
        slider.Object.Add<UiImage>();
        // Moved up by 200, clear of the switch, so that each gets its own presses.
        slider.Rect.AnchoredPosition = new(0, 200);
        slider.onValueChanged.Add(value => heard.Add($"{value}"));

        toggle.IsOn = false;
        toggle.SetQuietly(true);
        toggle.IsOn = true;
        toggle.IsOn = false;
        slider.Value = -3;
        slider.SetQuietly(4);
        slider.Value = 12;
        slider.Value = 11;

        // Off was already so, -3 is cut to the 0 it had, and the quiet changes are not told. 12
        // becomes 10, and 11 becomes 10 again.
        Assert.Equal(["False", "10"], heard);

        Click(toggle.Rect.ScreenCentre);
        Drag(slider.Rect.ScreenCentre, new(10, 10));
        // The click turns the switch on; the slider gives 5 at its centre and 0 at the corner.
        Assert.Equal(["True", "5", "0"], heard.Skip(2));
        slider.IsInteractable = false;
        Click(slider.Rect.ScreenCentre);
        Assert.Equal((0, 5), (slider.Value, heard.Count));
    }

    [Fact]
    public void Keys_that_write_into_a_field_do_nothing_else()
    {
        var holder = AddRect("Field", _canvas, new(300, 100));
        holder.Object.Add<UiImage>();
        var heard = new List<string>();
        var field = holder.Object.Add<UiTextField>(it =>
        {
            it.MaxCharacters = 6;
            it.ShownText = AddRect("Written", holder.Object, new(300, 100)).Object.Add<UiText>();
        });
        // Takes out spaces as they are written. Setting the text quietly keeps this listener from
        // calling itself.
        field.onValueChanged.Add(text => field.SetQuietly(text.Replace(" ", "")));
        field.onSelect.Add(_ => heard.Add("selected"));
        field.onDeselect.Add(heard.Add);
        _world.Type("unheard");
        _world.Step();
        Click(new(360, 640));

        _world.Type("a <b>");
        _world.Step();
        // Without its space the text is a<b>, and its tag is shown as four plain characters.
        Assert.Equal(4, field.ShownText!.Layout.Glyphs.Length);
        _world.Press(Key.Left);
        _world.Press(Key.Left);
        _world.Press(Key.Backspace);
        // The caret stands after the a, since the keys deleted the <. Three of six places are
        // free: ÿ takes one and the emoji, a pair of chars, takes two, so 123 is left out.
        _world.Type("ÿ😀123");
        _world.Hold(Key.W);
        _world.Hold(Key.Space);
        _world.Step();
        Assert.Equal("aÿ😀b>", field.Text);
        // Deletes the a, steps over ÿ, deletes the emoji as a whole and, from the end, the >.
        foreach (var key in (Key[])[Key.Home, Key.Delete, Key.Right, Key.Delete, Key.End, Key.Backspace]) _world.Press(key);
        Assert.Equal("ÿb", field.Text);
        _world.Press(Key.Home);
        _world.Type("a");
        _world.Step();
        Assert.Equal("aÿb", field.Text);
        Assert.Equal(Vector2.Zero, Input.Direction);
        Assert.False(Input.IsUsingTool);

        _world.Hold(Key.Escape);
        _world.Step();
        // The field uses up the Escape that leaves it. W is still held, so it gives a direction
        // from the next step on.
        Assert.False(Input.IsPressed(Key.Escape));
        _world.Step();
        Assert.Equal(Vector2.UnitY, Input.Direction);
        Assert.Equal(["selected", "aÿb"], heard);
        Click(new(360, 640));
        Click(new(10, 10));
        // Entering and leaving once more adds one entry each to the two from before.
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void Unchanged_canvases_are_not_painted_anew()
    {
        var box = AddRect("Box", _canvas, new(100));
        box.Object.Add<UiImage>();
        var text = AddRect("Text", box.Object, new(300, 50)).Object.Add<UiText>(t => t.Text = "<b>12</b>");
        var canvas = _canvas.Find<UiCanvas>()!;
        Assert.Equal(3, canvas.Marks.Count);
        int version = canvas.Contents.Version;
        _world.Step(3);
        // Reading the marks is what would paint them anew, so they are read before the versions
        // are compared.
        _ = canvas.Marks;
        Assert.Equal(version, canvas.Contents.Version);

        text.Text = "123";
        Assert.Equal(4, canvas.Marks.Count);
        box.Object.LocalPosition += Vector3.UnitX;
        Assert.Equal(541, canvas.Marks.Marks[0].Area.X, 0.01f);
        box.Object.Active = false;
        Assert.Equal(0, canvas.Marks.Count);
    }

    [Fact]
    public void Panels_in_the_world_read_from_their_front()
    {
        var sign = Scenes.Create("Sign", null, o => o.Add<WorldPanel>(p =>
        {
            p.Size = new(200);
            // 200 units of 0.01 make the sign two metres wide, so 100 units from its centre are
            // one metre.
            p.UnitLength = 0.01f;
        }));
        var panel = sign.Find<WorldPanel>()!;
        var right = AddRect("Right", panel.Content, new(10));
        right.AnchoredPosition = new(100, 0);

        // From +z, looking back along -z, the reader's right is -x.
        Assert.Equal(-1, right.Position.X, 0.001f);

        // Seen from there it can be pressed, but only if it is meant to be.
        Scenes.Create("Camera", null, o => o.Add<CameraRig>());
        Scenes.Create("Shot", null, o => o.Add<CameraShot>()).Position = new(0, 0, 10);
        // The shot stands at z = 10 and is turned by 180 degrees to look back at the sign.
        Scenes.FindFirst<CameraShot>()!.Object.EulerAngles = new(0, 180, 0);
        right.Object.Add<UiImage>();
        _world.Step(2);
        var seen = CameraRig.WorldToScreen(right.Position);
        // 360 is the middle of the window: what stands right on the sign is also seen on the
        // right.
        Assert.True(seen.X > 360);
        _world.HoldPointer(new(seen.X, seen.Y));
        _world.Step();
        Assert.False(Ui.IsPointerOver());
        panel.TakesPointer = true;
        Assert.True(Ui.IsPointerOver());

        panel.IsBillboard = true;
        // TransformNormal leaves the panel's place out, so both results are pure directions. Its x
        // must now run along the world's +x, unlike before it turned to the camera.
        var across = Vector3.TransformNormal(Vector3.UnitX, panel.Matrix);
        var front = Vector3.TransformNormal(-Vector3.UnitZ, panel.Matrix);
        Assert.True(across.X > 0 && front.Y > 0 && front.Z < 0, $"{across} {front}");
    }

    static UiRect AddRect(string name, SceneObject parent, Vector2 size) =>
        Scenes.Create(name, parent, o => o.Add<UiRect>(r => r.Size = size)).Find<UiRect>()!;

    void Click(Vector2 pixels) => Drag(pixels, pixels);

    /// <summary>
    /// Presses at one pixel, moves to the other and lets go. The steps between matter: without them
    /// the second place would replace the first before the world had seen a press there.
    /// </summary>
    void Drag(Vector2 from, Vector2 to)
    {
        _world.HoldPointer(from);
        _world.Step(2);
        _world.HoldPointer(to);
        _world.Step(2);
        _world.ReleasePointer();
        _world.Step();
    }

    /// <summary>
    /// Objects on a canvas have pixels as their world coordinates, so leaving out the depth gives
    /// the place for the pointer.
    /// </summary>
    static Vector2 PixelOf(UiRect rect, Vector2 unitsFromCentre)
    {
        var at = rect.Object.ToWorld(new(unitsFromCentre, 0));
        return new(at.X, at.Y);
    }

    static Vector2 WithoutDepth(Vector3 place) => new(place.X, place.Y);

    static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.05f, $"{expected} expected, {actual} found");
}
