namespace Quenvar.Playthrough;

/// <summary>What many scripts do, each in one step of a <see cref="ScriptBot"/>.</summary>
static class ScriptSteps
{
    public static void LookOn(PlayerHands hands) { }

    public static void PressEscape(PlayerHands hands) => hands.Hold(Key.Escape);

    /// <summary>Lets the key go that was pressed a step before.</summary>
    public static void ReleaseEscape(PlayerHands hands) => hands.Hold(Key.Escape, held: false);

    /// <summary>Taps an element of the interface, by its name. If it isn't there, that is an error.</summary>
    public static Action<PlayerHands> Tap(string element) => hands =>
    {
        if (!hands.Tap(element)) Log.Error($"There is no {element} on the screen to tap.");
    };

    public static Action<PlayerHands> GoTo(SceneType scene) => _ => SceneManager.Instance.ChangeScene(scene);

    /// <summary>Opens a building of the present scene, as if it had been paid.</summary>
    public static Action<PlayerHands> Unlock(BuildingItem building) => _ => CurrentScene.Unlock(building);

    /// <summary>Opens a window, by the name of its object.</summary>
    public static Action<PlayerHands> Open(string window) =>
        _ => Scenes.FindAll<Popup>(includesInactive: true).Find(popup => popup.Object.Name == window)!.Show();
}
