/*
 * Builds four notices about files that share one layout. Create makes three popups for a running
 * game and gives them to a FileNotices component, which decides when each is shown.
 * CreateUnreadableSaveScreen instead lays a sheet on a sky of its own, for a game that isn't
 * started, and words it by what stands in the way. Both ways end in FillNotice, which lays out
 * picture, heading, text, path and button, and returns the path's line so that it can be changed
 * later.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds what players are told about their files: the notices of a running game, and the screen of one that must not start.</summary>
static class FileWindows
{
    const float Width = 900, InnerWidth = Width - 2 * Style.PanelPadding, Height = 940;

    /// <summary>
    /// The popups become children of the notices' own object. Two of them name a path that is known
    /// now, so their lines are dropped. The third begins with an empty one, because FileNotices
    /// writes the names of the lost files into lostFilesText just before it shows that popup.
    /// </summary>
    public static FileNotices Create() => Scenes.Create("FileNotices", parent: null, made => made.Add<FileNotices>(it =>
    {
        (it.failingSavesPopup, _) = AddPopup(made, "FailingSaves", "NOT SAVED", Icons.Padlock, "What you do now can't be kept.",
            "The disk is full, or something keeps the game from writing to its folder. It keeps trying while you play.", Folders.Saves);
        (it.settingsMistakePopup, _) = AddPopup(made, "SettingsMistake", "SETTINGS", Icons.Gear, "Your settings can't be understood.",
            "There is a mistake in the file, so everything is as it was at first. The file was left as it is.", Settings.FilePath);
        (it.lostSavesPopup, it.lostFilesText) = AddPopup(made, "LostSaves", "DAMAGED", Icons.Padlock, "A part of your game is gone.",
            "It was damaged, and so was its backup, so that part begins anew. What was left of it is kept beside your game:", path: "");
    }));

    /// <summary>Shows the screen of a game that must not start. There is no way from it but out.</summary>
    public static void CreateUnreadableSaveScreen()
    {
        var sheet = Panels.AddSheet(SplashPicture.AddSky("Locked", parent: null), "LOCKED", Style.Red, Width, Height);
        sheet.Close.Object.Active = false;
        // Asks in the same order as GameProgram.OpenFirstScene: a file that can't be read comes
        // first, and without one the password is taken to be the reason. In that case a mistake in
        // the settings gets its own text, since the player then has to mend the file and not just
        // the password. App.Host may be null, and then QUIT does nothing.
        if (SaveStore.FindUnreadable() is { } path)
            FillNotice(sheet, Icons.Padlock, "Your game can't be read.",
                "Its drive may not be there, another program may have its files open, or they belong to another user. Nothing was changed.",
                path, "QUIT", () => App.Host?.Quit());
        else FillNotice(sheet, Icons.Padlock, "This game needs its password.",
            Settings.Mistake.Length > 0
                ? "Your game is encrypted, and the settings with its password have a mistake. Nothing was changed: correct the file and start again."
                : "Your game is encrypted, and the savePassword in the settings doesn't open it. Nothing was changed: correct it and start again.",
            Settings.FilePath, "QUIT", () => App.Host?.Quit());
    }

    /// <summary>
    /// Gives back the popup and its path line. The button hides the popup it stands in, so the game
    /// goes on behind it.
    /// </summary>
    static (Popup Popup, UiText Path) AddPopup(SceneObject parent, string name, string title, Picture icon, string heading, string text, string path)
    {
        var (popup, sheet) = Windows.AddPopup(name, title, Style.Red, Width, Height, parent);
        return (popup, FillNotice(sheet, icon, heading, text, path, "PLAY ON", popup.Hide));
    }

    /// <summary>Fills a sheet with a notice, and returns the line with the path.</summary>
    static UiText FillNotice(SheetParts sheet, Picture icon, string heading, string text, string path, string caption, Action onPress)
    {
        // The parts follow each other down the body, placed by their middles: the picture ends at
        // -280, the heading fills -300 to -360, the text -365 to -555 and the path -555 to -635.
        // Making one higher means moving those below it.
        var body = sheet.Body.Object;
        Panels.AddShowcase(body, icon, 220).Ground.Place(Anchor.Top, 0, -140, InnerWidth, 280);
        Elements.AddText(body, heading, Style.Heading).Place(Anchor.Top, 0, -330, InnerWidth, 60);
        Elements.AddText(body, text, Style.Body.In(Style.SoftInk), wraps: true).Place(Anchor.Top, 0, -460, InnerWidth, 190);
        var line = Elements.AddText(body, path, Style.Small, wraps: true).Place(Anchor.Top, 0, -595, InnerWidth, 80);
        var button = Buttons.AddLabelled(body, Style.Green, caption, size: 48);
        button.Ground.Place(Anchor.Bottom, 0, 76, 480, 140);
        // The caption is also the control's name, so a new wording changes the name under which
        // the button can be found.
        button.Control.Named(caption).onClick.Add(onPress);
        return line;
    }
}
