using Quenvar.DevTools;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the testers' second panel: looks, ids, the picture, and numbers of the running game.</summary>
static class EditorSheetBuilder
{
    /// <summary>Builds the panel, hidden at first.</summary>
    public static EditorPanel Add(SceneObject tools, SceneObject stats)
    {
        EditorPanel? panel = null;
        Scenes.CreateInactive("EditorPanel", tools, made =>
        {
            var (tool, scroll, list) = TesterElements.BuildSheet(made, "EDITOR");
            var cheats = made.Add<EnvSetCheats>(static it => it.environment = BusinessBuilder.Shared.environmentController);
            var deleter = made.Add<EnvDeleter>();
            var quality = made.Add<QualityController>();
            panel = made.Add<EditorPanel>(it =>
            {
                it.statsShower = stats;
                it.scroll = scroll;
            });
            tool.closeInstead = panel.CloseButtonTapped;
            TesterElements.AddHeading(list, "Surroundings");
            TesterElements.AddButtonsInPairs(list,
                ("NormalTheme", "Older", panel.SetDefaultEnv, false),
                ("NewNormalTheme", "Newer", panel.SetColortEnv, false),
                ("PinkTheme", "Older, pink", panel.SetBarbietEnv, false),
                ("NewPinkTheme", "Newer, pink", panel.SetNewBarbietEnv, false),
                ("HalloweenTheme", "Older, Halloween", panel.SetHalloweentEnv, false),
                ("NewHalloweenTheme", "Newer, Halloween", cheats.OpenNewHalloween, false),
                ("RemoveOld", "Remove older", deleter.DeleteEnv, true),
                ("Pattern", "Squares on the floor", FloorPatternBuilder.Toggle, false),
                ("HudStyle", "Usual screen style", cheats.OpenOldUIs, false),
                ("SquareStyle", "Square screen style", cheats.OpenNewUIsSquared, false),
                ("CurvedStyle", "Curved screen style", cheats.OpenNewUIsCurved, false));
            TesterElements.AddHeading(list, "Ids: press to copy");
            panel.installationIdButton = AddId(list, "InstallationId");
            panel.zandrelIdButton = AddId(list, "ServerId");
            TesterElements.AddHeading(list, "Overlays and checks");
            TesterElements.AddButtonsInPairs(list,
                ("Stats", "Stats", panel.ToggleStatsShower, false),
                ("LogToggle", "Log", panel.ToggleDebug, false),
                ("FramesToggle", "Frames", panel.ToggleFrames, false),
                ("SkinToggle", "Player's skin", panel.ChangeSkinnedMeshVisibility, false),
                ("StorageCheck", "Check storages", LaundryToolBar.FindCorruptStorages, false));
            TesterElements.AddHeading(list, "Picture");
            TesterElements.AddButtonsInPairs(list,
                ("SmallerSize", "Smaller resolution", quality.DecreaseResolution, false),
                ("LargerSize", "Larger resolution", quality.IncreaseResolution, false),
                ("Shrink", "Window -10%", quality.DecreaseResolutionByValue, false),
                ("Stretch", "Window +10%", quality.IncreaseResolutionByValue, false),
                ("Coarser", "Coarser picture", quality.DecreaseDpi, false),
                ("Finer", "Finer picture", quality.IncreaseDpi, false),
                ("CoarserTextures", "Coarser textures", quality.DecreaseMipMap, false),
                ("FinerTextures", "Finer textures", quality.IncreaseMipMap, false),
                ("FullScreen", "Full screen with next size", quality.ToggleFullScreen, false));
            TesterElements.AddHeading(list, "Saves");
            TesterElements.AddButtonsInPairs(list,
                ("ClearSaves", "Clear saves", panel.ClearES3Click, true),
                ("ClearMostSaves", "Clear all but locked numbers", panel.ClearES3KeepProtectedClick, true));
            AddNumbers(list, panel);
        });
        return panel!;
    }

    static AsyncButton AddId(SceneObject list, string name)
    {
        var parts = Buttons.AddPlain(list, Style.White, 24, name);
        parts.Control.Rect.Height = TesterElements.FieldHeight;
        var text = Elements.AddText(parts.Face.Object, "", Style.Small).Fill(90, 0, 20);
        var icon = Elements.AddIcon(parts.Face.Object, Icons.Key).Place(Anchor.Left, 50, 0, 56, 56);
        var loader = Gauges.AddSpinner(parts.Face.Object, 50);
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
    static void AddNumbers(SceneObject list, EditorPanel panel)
    {
        var holder = Elements.AddPart<UiColumn>(list, "Numbers", it =>
        {
            it.Spacing = 10;
            it.Widths = ChildSize.Fill;
        });
        holder.Rect.FitsHeight = true;
        TesterElements.AddHeading(holder.Object, "Numbers of the running game");
        panel.levelsDropdown = TesterElements.AddChoice(TesterElements.AddField(holder.Object, "Levels", "Level"));
        panel.levelsRow = panel.levelsDropdown.Object.Parent!;
        foreach (var number in TunableNumbers.All) panel.rows[number.Title] = AddNumber(holder.Object, number);
        var apply = TesterElements.AddButton(holder.Object, "Apply", "APPLY", panel.LoadLevelButtonTapped);
        apply.Rect.Height = TesterElements.FieldHeight;
        panel.applyText = apply.Object.FindInChildren<UiText>(true)!;
        holder.Object.Active = App.IsDebugBuild;
    }

    static RangeInputField AddNumber(SceneObject list, TunableNumber number)
    {
        const float height = 136;
        var card = Elements.AddCard(list).Named(number.Title);
        card.Rect.Height = height;
        var name = Elements.AddText(card.Object, "", Style.Small, TextAlignment.Left).AtHead(8, 40, 24);
        var slider = InputElements.AddSlider(card.Object, Style.Blue).Place(Anchor.BottomLeft, 270, 46, 440, 36);
        slider.Handle!.Size = new(56, 60);
        var holder = Elements.AddHolder(card.Object, "Written").Place(Anchor.BottomRight, -298, 46, 170, 84);
        var field = TesterElements.AddTextField(holder.Object, 0);
        var toggler = AddLock(card.Object, out var toggle);
        var row = card.Object.Add<RangeInputField>(it =>
        {
            it.titleText = name;
            it.slider = slider;
            it.inputField = field;
            it.buttonImageToggler = toggler;
            it.title = number.Title;
            it.sliderMinValue = number.MinSliderValue;
            it.sliderMaxValue = number.MaxSliderValue;
        });
        row.OnValueChange();
        slider.onValueChanged.Add(row.OnSliderChanged);
        field.onDeselect.Add(row.OnInputFieldEndEditing);
        toggle.onClick.Add(row.ToggleLock);
        TesterElements.AddButton(card.Object, "Undo", "RESET", row.OnResetButtonClick).Place(Anchor.BottomRight, -58, 46, 92, 72);
        return row;
    }

    /// <summary>Adds a lock to a number: closed, the number is remembered.</summary>
    static ButtonImageToggler AddLock(SceneObject card, out UiButton press)
    {
        var button = Buttons.AddPlain(card, Style.White, 24, "Lock");
        press = button.Control.Place(Anchor.BottomRight, -156, 46, 76, 72);
        var locked = Elements.AddIcon(button.Face.Object, Icons.Padlock).Place(Anchor.Middle, 0, 0, 50, 50);
        var open = Elements.AddIcon(button.Face.Object, Icons.Padlock).Place(Anchor.Middle, 0, 0, 50, 50);
        open.PictureLook = new(Rgba.White) { Veil = Elements.SilhouetteColour };
        return button.Control.Object.Add<ButtonImageToggler>(it =>
        {
            it.lockedImageObject = locked.Object;
            it.unlockedImageObject = open.Object;
        });
    }
}
