/*
 * Builds one inactive panel object under the testers' tools and wires it in a single pass. Add
 * lays out an empty sheet, puts the components that do the work on the same object, and then lets
 * the section methods append to the sheet's list, so their call order is the order on screen.
 * Buttons get methods of those components as their actions, while the id buttons, the level choice
 * and the number rows are stored in the panel itself. BusinessBuilder.Shared and
 * GameManager.Instance are read during the build and must be ready by then.
 */
using Quenvar.DevTools;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the testers' second panel: looks, ids, the picture, and numbers of the running game.</summary>
static class EditorSheetBuilder
{
    /// <summary>Builds the panel, hidden at first.</summary>
    public static EditorPanel Add(SceneObject tools, SceneObject stats) => Scenes.CreateInactive("EditorPanel", tools, made =>
    {
        var (tool, scroll, list) = TesterElements.BuildSheet(made, "EDITOR");
        var cheats = made.Add<EnvSetCheats>(static it => it.environment = BusinessBuilder.Shared.environmentController);
        var deleter = made.Add<EnvDeleter>();
        var quality = made.Add<QualityController>();
        var panel = made.Add<EditorPanel>(it =>
        {
            it.statsShower = stats;
            it.playerCharacter = BusinessBuilder.Shared.playerCharacter;
            it.scroll = scroll;
        });
        // BuildSheet has already wired the sheet's cross to tool.Close, so the panel's own handler
        // is handed to the sheet rather than added to the cross.
        tool.closeInstead = panel.CloseButtonTapped;
        AddSurroundings(list, panel, cheats, deleter);
        TesterElements.AddHeading(list, "Ids and films: press to copy");
        // AddId leaves the label empty, so the panel needs the button itself to reach it later.
        panel.installationIdButton = AddId(list, "InstallationId");
        panel.zandrelIdButton = AddId(list, "ServerId");
        TesterElements.AddButtonsInPairs(list,
            new("SessionLink", "Film of this session", panel.CopySessionLink),
            new("VisitorLink", "All films of this player", panel.CopyVisitorLink));
        AddOverlays(list, panel);
        AddPicture(list, quality);
        TesterElements.AddHeading(list, "Saves");
        // AsksTwice puts a SecondPress between button and action; without it a single touch would
        // clear the saves.
        TesterElements.AddButtonsInPairs(list,
            new("ClearSaves", "Clear saves", panel.ClearES3Click, AsksTwice: true),
            new("ClearMostSaves", "Clear all but locked numbers", panel.ClearES3KeepProtectedClick, AsksTwice: true));
        AddNumbers(list, panel);
        return panel;
    });

    static void AddSurroundings(SceneObject list, EditorPanel panel, EnvSetCheats cheats, EnvDeleter deleter)
    {
        TesterElements.AddHeading(list, "Surroundings");
        // Pairs form purely by position: the first three rows hold an older look at the left and
        // its newer one at the right, so an entry put in before them would shift them all. Eleven
        // entries make six rows, the last with a gap beside the curved style.
        TesterElements.AddButtonsInPairs(list,
            new("NormalTheme", "Older", panel.SetDefaultEnv),
            new("NewNormalTheme", "Newer", panel.SetColortEnv),
            new("PinkTheme", "Older, pink", panel.SetBarbietEnv),
            new("NewPinkTheme", "Newer, pink", panel.SetNewBarbietEnv),
            new("HalloweenTheme", "Older, Halloween", panel.SetHalloweentEnv),
            new("NewHalloweenTheme", "Newer, Halloween", cheats.OpenNewHalloween),
            new("RemoveOld", "Remove older", deleter.DeleteEnv, AsksTwice: true),
            new("Pattern", "Squares on the floor", FloorPatternBuilder.Toggle),
            new("HudStyle", "Usual screen style", cheats.OpenOldUIs),
            new("SquareStyle", "Square screen style", cheats.OpenNewUIsSquared),
            new("CurvedStyle", "Curved screen style", cheats.OpenNewUIsCurved));
    }

    static void AddOverlays(SceneObject list, EditorPanel panel)
    {
        TesterElements.AddHeading(list, "Overlays and checks");
        // LogOfferKeys is bound to the offerPrizeSettings found during the build; settings
        // assigned to the game manager later would not be used by this button.
        TesterElements.AddButtonsInPairs(list,
            new("Stats", "Stats", panel.ToggleStatsShower),
            new("LogToggle", "Log", panel.ToggleDebug),
            new("FramesToggle", "Frames", panel.ToggleFrames),
            new("SkinToggle", "Player's skin", panel.ChangeSkinnedMeshVisibility),
            new("StorageCheck", "Check storages", LaundryToolBar.FindCorruptStorages),
            new("OfferKeys", "Log and copy offers", GameManager.Instance.offerPrizeSettings.LogOfferKeys));
    }

    static void AddPicture(SceneObject list, QualityController quality)
    {
        TesterElements.AddHeading(list, "Picture");
        // Less stands at the left and more at the right in each of the first four rows; the ninth
        // entry, full screen, gets a row with a gap.
        TesterElements.AddButtonsInPairs(list,
            new("SmallerSize", "Smaller resolution", quality.DecreaseResolution),
            new("LargerSize", "Larger resolution", quality.IncreaseResolution),
            new("Shrink", "Window -10%", quality.DecreaseResolutionByValue),
            new("Stretch", "Window +10%", quality.IncreaseResolutionByValue),
            new("Coarser", "Coarser picture", quality.DecreaseDpi),
            new("Finer", "Finer picture", quality.IncreaseDpi),
            new("CoarserTextures", "Coarser textures", quality.DecreaseMipMap),
            new("FinerTextures", "Finer textures", quality.IncreaseMipMap),
            new("FullScreen", "Full screen with next size", quality.ToggleFullScreen));
    }

    /// <summary>
    /// Makes a button whose press goes to an AsyncButton on the same object, which also holds the
    /// icon, label and spinner. The caller decides which id it stands for by the panel field it
    /// stores the result in.
    /// </summary>
    static AsyncButton AddId(SceneObject list, string name)
    {
        var parts = Buttons.AddPlain(list, Style.White, 24, name);
        parts.Control.Rect.Height = TesterElements.FieldHeight;
        // The icon is centred 50 from the left and 56 wide, so it ends at 78; the text starts at
        // 90 to stay clear of it.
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
        // The rows get a column of their own, so that one switch at the end can hide them
        // together.
        var holder = Elements.AddPart<UiColumn>(list, "Numbers", it =>
        {
            it.Spacing = 10;
            it.Widths = ChildSize.Fill;
        });
        holder.Rect.FitsHeight = true;
        TesterElements.AddHeading(holder.Object, "Numbers of the running game");
        panel.levelsDropdown = TesterElements.AddChoice(TesterElements.AddField(holder.Object, "Levels", "Level"));
        // The choice sits on the right half of its field, so its parent is the whole card, caption
        // included.
        panel.levelsRow = panel.levelsDropdown.Object.Parent!;
        // Titles serve as keys and must differ: a second row with the same title would replace the
        // first in panel.rows, though both would stand on the sheet.
        foreach (var number in TunableNumbers.All) panel.rows[number.Title] = AddNumber(holder.Object, number);
        var apply = TesterElements.AddButton(holder.Object, "Apply", "APPLY", panel.LoadLevelButtonTapped);
        apply.Rect.Height = TesterElements.FieldHeight;
        // The panel is inactive while it is built, hence the search that includes inactive
        // objects. It relies on AddButton having put a text on the button.
        panel.applyText = apply.Object.FindInChildren<UiText>(includesInactive: true)!;
        // Elsewhere than in debug builds the heading, level, numbers and APPLY vanish together,
        // while the fields and rows of the panel stay set.
        holder.Object.Active = App.IsDebugBuild;
    }

    /// <summary>
    /// Builds the card of one number and ties slider, text field, lock and reset button to a single
    /// RangeInputField, through which they all act. The limits of the slider come from the
    /// TunableNumber.
    /// </summary>
    static RangeInputField AddNumber(SceneObject list, TunableNumber number)
    {
        const float height = 136;
        var card = Elements.AddCard(list).Named(number.Title);
        card.Rect.Height = height;
        var name = Elements.AddText(card.Object, "", Style.Small, TextAlignment.Left).AtHead(8, 40, 24);
        var slider = InputElements.AddSlider(card.Object, Style.Blue).Place(Anchor.BottomLeft, 270, 46, 440, 36);
        slider.Handle!.Size = new(56, 60);
        // Offsets count to the centre of a part. From the right rim the text field covers 383 to
        // 213, the lock 194 to 118 and RESET 104 to 12, so widening one means moving its
        // neighbours.
        var holder = Elements.AddHolder(card.Object, "Written").Place(Anchor.BottomRight, -298, 46, 170, 84);
        var field = TesterElements.AddTextField(holder.Object, 0);
        var (toggler, toggle) = AddLock(card.Object);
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
        // Runs once the initializer has set parts and limits, but before the handlers are added,
        // so that a slider value set in here does not come back through OnSliderChanged.
        row.OnValueChange();
        slider.onValueChanged.Add(row.OnSliderChanged);
        // Typed text is taken when the field is left, not at each key, so half-written numbers
        // don't count.
        field.onDeselect.Add(row.OnInputFieldEndEditing);
        toggle.onClick.Add(row.ToggleLock);
        TesterElements.AddButton(card.Object, "Undo", "RESET", row.OnResetButtonClick).Place(Anchor.BottomRight, -58, 46, 92, 72);
        return row;
    }

    /// <summary>Adds a lock to a number: closed, the number is remembered.</summary>
    static (ButtonImageToggler Toggler, UiButton Button) AddLock(SceneObject card)
    {
        var button = Buttons.AddPlain(card, Style.White, 24, "Lock");
        button.Control.Place(Anchor.BottomRight, -156, 46, 76, 72);
        // Both icons lie on the same spot and neither is hidden here; the toggler receives both
        // objects to tell the two states apart.
        var locked = Elements.AddIcon(button.Face.Object, Icons.Padlock).Place(Anchor.Middle, 0, 0, 50, 50);
        var open = Elements.AddIcon(button.Face.Object, Icons.Padlock).Place(Anchor.Middle, 0, 0, 50, 50);
        // Both states use the same padlock picture, so the veil is what makes the open one look
        // different.
        open.PictureLook = new(Rgba.White) { Veil = Elements.SilhouetteColour };
        var toggler = button.Control.Object.Add<ButtonImageToggler>(it =>
        {
            it.lockedImageObject = locked.Object;
            it.unlockedImageObject = open.Object;
        });
        // The press is not wired here, as the row that it locks is made later, in AddNumber.
        return (toggler, button.Control);
    }
}
