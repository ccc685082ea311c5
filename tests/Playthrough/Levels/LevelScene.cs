/*
 * Sets up settings and then a scene called "levels" in which course plans can be played. Open puts
 * the configuration and game settings in place before it asks for the scene; Build then creates
 * the managers, the menu and the panels step by step, yielding numbers that rise from 0.3 to 1.
 * One LevelEvents object joins the two sides: Listen hangs the menu and panels on its channels,
 * and MakeLevelSettings hands it to each level template.
 */
namespace Quenvar.Playthrough;

/// <summary>A scene that is made of levels, with the few managers that these need.</summary>
static class LevelScene
{
    /// <param name="sorted">In this order; random ones follow.</param>
    public static void Open(params CoursePlan[] sorted)
    {
        LaundryRemoteConfig.Current = new LaundryRemoteConfig();
        SharedSettings.Add(new GameSettings
        {
            followerSpeed = 5,
            relativeFollowDelay = 1,
            relativeSwipeSensibility = 5,
            playerTransformClamp = new(-2.8f, 2.8f),
        });
        Scenes.LoadInstead("levels", _ => Build(sorted));
    }

    static IEnumerable<float> Build(CoursePlan[] sorted)
    {
        Scenes.Create("PersistManager", build: made => made.Add<PersistManager>());
        WalletSetup.Create(new());
        SoundBuilder.Create();
        var stick = Scenes.Create("Movement", null, made => made.Add<Stick>());
        var input = Scenes.Create("InputManager", null, made => made.Add<InputManager>());
        Scenes.Create("GameManager", build: made => made.Add<GameManager>());
        yield return 0.3f;
        var menu = HudBuilder.Create(stick);
        menu.currencyCanvas.Active = false;
        foreach (var corner in menu.verticalLayoutGroup) corner.Object.Active = false;
        yield return 0.6f;
        // Must be the same object for the listeners and for MakeLevelSettings below; with two, the
        // levels would be built on channels that nobody here listens to.
        var events = new LevelEvents();
        var panels = LevelPanels.Create();
        var index = Scenes.Create("UIController", null, static made => made.Add<UIController>());
        Listen(events.onLevelLoad, menu.OnLevelLoad, panels.OnLevelLoad, index.OnLevelLoad);
        Listen(events.onLevelStart, panels.OnLevelStart);
        Listen(events.onLevelSuccess, panels.OnLevelSuccess);
        Listen(events.onLevelFail, panels.OnLevelFail);
        // The current level is looked up at the touch, not here, because LevelManager is only
        // created further down.
        Listen(input.onFirstTouch, () => LevelManager.Instance.CurrentLevel!.OnFirstTouch());
        SharedSettings.Add(MakeLevelSettings(sorted, events));
        Scenes.Create("CollectibleManager", build: made => made.Add<CollectibleManager>(it =>
            it.allCollectableItems = [null, new() { type = CollectibleItem.Type.CollectibleType1, template = CourseProps.Soap }]));
        CourseCamera.Create();
        Scenes.Create("LevelManager", build: made => made.Add<LevelManager>());
        yield return 1;
    }

    /// <summary>
    /// Keeps the given order and puts the random levels behind it: with two plans, these take
    /// indexes 0 and 1 of allLevelPrefabs and the first random one takes 2.
    /// </summary>
    static LevelSettings MakeLevelSettings(CoursePlan[] plans, LevelEvents events)
    {
        Template<Level>[] sorted = [.. plans.Select(plan => CourseBuilder.MakeTemplate(plan, events))],
            random = [.. CoursePlan.RandomLevels.Select(plan => CourseBuilder.MakeTemplate(plan, events))];
        var settings = new LevelSettings
        {
            allLevelPrefabs = [.. sorted, .. random], editorSortedLevelPrefabs = [.. sorted], editorRandomLevelPrefabs = [.. random],
        };
        // Called by hand, and only after the lists are filled.
        settings.OnEnable();
        return settings;
    }

    static void Listen(VoidEvent channel, params ReadOnlySpan<Action> responses)
    {
        // Stays inactive until its channel and responses are set, so that it never wakes without
        // them.
        var listener = Scenes.CreateInactive("Listener").Add<VoidEventListener>(it => it.gameEvent = channel);
        foreach (var response in responses) listener.eventResponse.Add(_ => response());
        listener.Object.Active = true;
    }
}
