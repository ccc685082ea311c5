/*
 * Assembles an inactive panel of headed button groups below the given tools object and wires each
 * press to a method elsewhere; the work itself is done by the components added here and by a few
 * static helpers. Create adds those components first, since the buttons take their handlers from
 * them, then fills the list from top to bottom. The EditorPanel is the shared state: it is given
 * the id buttons, the level dropdown, the rows of numbers and the text of the apply button.
 * AddRows makes one row for each entry of GameNumbers.All, in which slider, typed field, lock and
 * reset all act on one RangeInputField.
 */
using Quenvar.DevTools;

namespace Quenvar.Places;

/// <summary>Builds the testers' second panel: looks, ids, the picture, and numbers of the running game.</summary>
static class EditorSheet
{
    /// <summary>Builds the panel, hidden at first.</summary>
    public static EditorPanel Create(SceneObject tools, SceneObject stats)
    {
        // Declared out here because the build callback assigns it. The return at the end relies on
        // that callback having run before CreateInactive comes back.
        EditorPanel? panel = null;
        Scenes.CreateInactive("EditorPanel", tools, made =>
        {
            var (tool, scroll, list) = TesterElements.Sheet(made, "EDITOR");
            // Premises.Shared is read while the panel is built, so its environment controller has
            // to be set before Create is called.
            var cheats = made.Add<EnvSetCheats>(static it => it.surroundings = Premises.Shared.environmentController);
            var deleter = made.Add<EnvDeleter>();
            var quality = made.Add<QualityController>();
            // Has to exist before the buttons below: a handler such as panel.SetDefaultEnv is
            // bound to the instance at once, and binding it to null would throw.
            panel = made.Add<EditorPanel>(it =>
            {
                it.statsShower = stats;
                it.scroll = scroll;
            });
            tool.closeInstead = panel.CloseButtonTapped;
            TesterElements.Heading(list, "Surroundings");
            // Order matters, as entries are paired: the older and the newer look of a theme follow
            // each other, and an entry put between them would shift the pairs after it. The last
            // value of an entry is true just for those that remove something, here and under
            // "Saves".
            TesterElements.ButtonsInPairs(list, ("NormalTheme", "Older", panel.SetDefaultEnv, false),
                ("NewNormalTheme", "Newer", panel.SetColortEnv, false),
                ("PinkTheme", "Older, pink", panel.SetBarbietEnv, false), ("NewPinkTheme", "Newer, pink", panel.SetNewBarbietEnv, false),
                ("HalloweenTheme", "Older, Halloween", panel.SetHalloweentEnv, false),
                ("NewHalloweenTheme", "Newer, Halloween", cheats.OpenNewHalloween, false),
                ("RemoveOld", "Remove older", deleter.DeleteEnv, true), ("Pattern", "Squares on the floor", FloorPattern.Toggle, false),
                ("HudStyle", "Usual screen style", cheats.OpenOldUIs, false),
                ("SquareStyle", "Square screen style", cheats.OpenNewUIsSquared, false),
                ("CurvedStyle", "Curved screen style", cheats.OpenNewUIsCurved, false));
            TesterElements.Heading(list, "Ids: press to copy");
            panel.installationIdButton = AddId(list, "InstallationId");
            panel.zandrelIdButton = AddId(list, "ServerId");
            TesterElements.Heading(list, "Overlays and checks");
            TesterElements.ButtonsInPairs(list, ("Stats", "Stats", panel.ToggleStatsShower, false), ("LogToggle", "Log", panel.ToggleDebug, false),
                ("FramesToggle", "Frames", panel.ToggleFrames, false), ("SkinToggle", "Player's skin", panel.ChangeSkinnedMeshVisibility, false),
                ("StorageCheck", "Check storages", LaundryToolBar.FindCorruptStorages, false));
            TesterElements.Heading(list, "Picture");
            TesterElements.ButtonsInPairs(list, ("SmallerSize", "Smaller resolution", quality.DecreaseResolution, false),
                ("LargerSize", "Larger resolution", quality.IncreaseResolution, false),
                ("Shrink", "Window -10%", quality.DecreaseResolutionByValue, false),
                ("Stretch", "Window +10%", quality.IncreaseResolutionByValue, false), ("Coarser", "Coarser picture", quality.DecreaseDpi, false),
                ("Finer", "Finer picture", quality.IncreaseDpi, false), ("CoarserTextures", "Coarser textures", quality.DecreaseMipMap, false),
                ("FinerTextures", "Finer textures", quality.IncreaseMipMap, false),
                ("FullScreen", "Full screen with next size", quality.ToggleFullScreen, false));
            TesterElements.Heading(list, "Saves");
            TesterElements.ButtonsInPairs(list, ("ClearSaves", "Clear saves", panel.ClearES3Click, true),
                ("ClearMostSaves", "Clear all but locked numbers", panel.ClearES3KeepProtectedClick, true));
            AddRows(list, panel);
        });
        return panel!;
    }

    /// <summary>
    /// Makes a button whose press goes to an AsyncButton, which gets the icon, label and spinner to
    /// work with. The label starts empty, as the id isn't known here; the caller keeps the button
    /// in a field of the panel.
    /// </summary>
    static AsyncButton AddId(SceneObject list, string name)
    {
        var parts = Buttons.Plain(list, Style.White, 24, name);
        parts.Control.Rect.Height = TesterElements.FieldHeight;
        var text = Elements.Text(parts.Face.Object, "", Style.Small).Fill(90, 0, 20);
        var icon = Elements.Icon(parts.Face.Object, Icons.Key).Place(Anchor.Left, 50, 0, 56, 56);
        var loader = Gauges.Spinner(parts.Face.Object, 50);
        var button = parts.Control.Object.Add<AsyncButton>(it =>
        {
            it.icon = icon;
            it.button = parts.Control;
            it.label = text;
            it.loader = loader.Object;
        });
        parts.Control.onClick.Add(button.ButtonClick);
        return button;
    }

    /// <summary>Adds rows that only developers see. They are made in any case, as the game fills them.</summary>
    static void AddRows(SceneObject list, EditorPanel panel)
    {
        var place = Elements.Part<UiColumn>(list, "Numbers", it =>
        {
            it.Spacing = 10;
            it.Widths = ChildSize.Fill;
        });
        place.Rect.FitsHeight = true;
        TesterElements.Heading(place.Object, "Numbers of the running game");
        panel.levelsDropdown = TesterElements.Choice(TesterElements.Field(place.Object, "Levels", "Level"));
        // Taken as the direct parent of the dropdown's object, so putting another object between
        // them would change what this field refers to.
        panel.levelsRow = panel.levelsDropdown.Object.Parent!;
        // Rows are keyed by title, so titles must differ: of two equal ones both rows would be in
        // the list, but only the later could be looked up.
        foreach (var number in GameNumbers.All) panel.rows[number.Title] = AddRow(place.Object, number);
        var apply = TesterElements.Button(place.Object, "Apply", "APPLY", panel.LoadLevelButtonTapped);
        apply.Rect.Height = TesterElements.FieldHeight;
        panel.applyText = apply.Object.FindInChildren<UiText>(true)!;
        // Switches just this column; the groups added in Create, such as those for saves, don't
        // depend on the kind of build.
        place.Object.Active = App.IsDebugBuild;
    }

    /// <summary>
    /// Builds the controls first, hands them to one RangeInputField together with the slider's
    /// limits, and connects their events last, because the handlers belong to that row.
    /// </summary>
    static RangeInputField AddRow(SceneObject list, GameNumber number)
    {
        const float height = 136;
        var card = Elements.Card(list).Named(number.Title);
        card.Rect.Height = height;
        var name = Elements.Text(card.Object, "", Style.Small, Align.Left).AtHead(8, 40, 24);
        // Slider, field, lock and reset share the offset 46 from the bottom and so form one line.
        // The slider is placed from the left edge, the others at -298, -156 and -58 from the
        // right, so a narrower card brings slider and field closer together.
        var slider = Inputs.Slider(card.Object, Style.Blue).Place(Anchor.BottomLeft, 270, 46, 440, 36);
        slider.Handle!.Size = new(56, 60);
        var place = Elements.Holder(card.Object, "Written").Place(Anchor.BottomRight, -298, 46, 170, 84);
        var field = TesterElements.TextField(place.Object, 0);
        var toggler = AddLock(card.Object, out var toggle);
        var row = card.Object.Add<RangeInputField>(it =>
        {
            it.titleText = name;
            it.slider = slider;
            it.inputField = field;
            it.buttonImageToggler = toggler;
            it.title = number.Title;
            it.sliderMinValue = number.SliderLeast;
            it.sliderMaxValue = number.SliderMost;
        });
        // Comes after all fields are set, as it works on them, and before the events are
        // connected, so that nothing it writes to slider or field returns through the handlers
        // below.
        row.OnValueChange();
        slider.onValueChanged.Add(row.OnSliderChanged);
        // A typed number is taken when the field loses the focus, not at each key, so half-written
        // numbers don't reach the row.
        field.onDeselect.Add(row.OnInputFieldEndEditing);
        toggle.onClick.Add(row.ToggleLock);
        TesterElements.Button(card.Object, "Undo", "RESET", row.OnResetButtonClick).Place(Anchor.BottomRight, -58, 46, 92, 72);
        return row;
    }

    /// <summary>Adds a lock to a number: closed, the number is remembered.</summary>
    static ButtonImageToggler AddLock(SceneObject card, out UiButton press)
    {
        // The button is handed out unconnected: its click belongs to the row's ToggleLock, and the
        // row is made only afterwards, since it needs the toggler from here.
        var button = Buttons.Plain(card, Style.White, 24, "Lock");
        press = button.Control.Place(Anchor.BottomRight, -156, 46, 76, 72);
        var locked = Elements.Icon(button.Face.Object, Icons.Padlock).Place(Anchor.Middle, 0, 0, 50, 50);
        var open = Elements.Icon(button.Face.Object, Icons.Padlock).Place(Anchor.Middle, 0, 0, 50, 50);
        // Both icons are the same padlock at the same place and size; this flat white look is all
        // that tells the open one from the closed one.
        open.PictureLook = new(Rgba.White) { Flat = Elements.Silhouette };
        return button.Control.Object.Add<ButtonImageToggler>(it =>
        {
            it.lockedImageObject = locked.Object;
            it.unlockedImageObject = open.Object;
        });
    }
}
