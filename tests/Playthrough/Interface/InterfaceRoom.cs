/*
 * Opens single pieces of the interface as scenes of their own. All but the loading picture go
 * through Open, which prepares the game, builds the gallery's room and then runs the given action
 * to add the piece. Popup and panel share their contents through Fill.
 */
namespace Quenvar.Playthrough;

/// <summary>Parts of the interface, each opened alone over the gallery's room.</summary>
static class InterfaceRoom
{
    public static void OpenPopup() => Open(() =>
    {
        var (_, sheet) = Windows.AddPopup("Popup", "WELCOME", Style.Purple, 860, 900);
        Fill(sheet);
    });

    public static void OpenPanel() => Open(() =>
    {
        Scenes.Create("InputManager", build: made => made.Add<InputManager>());
        var (fader, sheet) = Windows.AddScreen("Panel", "SHOP", Style.Blue, 960, 1500);
        Fill(sheet);
        Later.InGameTime(0, fader.Open); // once all is there and on
    });

    public static void OpenLoading() => Scenes.LoadInstead("loading", BuildLoading);

    public static void OpenDoors() => Open(() => SceneChangeDoorBuilder.AddDoors(null));

    public static void OpenGarage() => Open(() => GarageDoorBuilder.Add(parent: null, new()));

    static IEnumerable<float> BuildLoading(LoadedScene scene)
    {
        // Runs when the loader first advances this iterator, with no gallery room and no call of
        // Prepare here.
        SplashPicture.Create(null).Bar.ChangeProgressBar(1, 8);
        yield return 1;
    }

    static void Open(Action add)
    {
        GameProgram.Prepare();
        // Set before the scene is loaded, so whatever the room or the added piece reads from it
        // comes from a new instance.
        LaundryRemoteConfig.Current = new LaundryRemoteConfig();
        Scenes.LoadInstead("interface", Build);

        IEnumerable<float> Build(LoadedScene scene)
        {
            // The action runs only after the room's last step has been yielded, so the piece is
            // added to a finished room.
            foreach (float progress in GalleryRoom.Build(scene)) yield return progress;
            add();
        }
    }

    /// <summary>
    /// Serves sheets of different sizes, 860 by 900 and 960 by 1500, because each item is placed
    /// from an anchor and not from a fixed corner.
    /// </summary>
    static void Fill(SheetParts sheet)
    {
        Panels.AddRays(sheet.Body.Object, 0.6f).Place(Anchor.Middle, 0, 100, 700, 700);
        Elements.AddIcon(sheet.Body.Object, Icons.Gift, isSticker: true).Place(Anchor.Middle, 0, 100, 340, 340);
        Elements.AddText(sheet.Body.Object, "A present for your first day!", Style.Body, wraps: true).Place(Anchor.Bottom, 0, 240, 700, 90);
        Buttons.AddLabelled(sheet.Body.Object, Style.Green, "CLAIM").Ground.Place(Anchor.Bottom, 0, 90, 440, 136);
        InputElements.AddSwitch(sheet.Body.Object).Find<UiImage>()!.Place(Anchor.TopLeft, 130, -70, 192, 88);
    }
}
