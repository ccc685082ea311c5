namespace Quenvar.Interface;

/// <summary>A button at the screen's rim that all businesses share.</summary>
public sealed record CornerEntry(ButtonType Type, SceneObject Object);

/// <summary>Lines up the buttons of one corner.</summary>
public sealed record ButtonLine(ButtonPositionState Corner, SceneObject Object);

/// <summary>
/// Puts the shared buttons into the corners that the configuration names, in its order, those that it doesn't know into the lower left one, and
/// shows each where it is of use. Sits on the heads-up panel, whose builders list them.
/// </summary>
public sealed class ButtonCorners : Component
{
    /// <summary>Height that buttons grow to when they open. Those that were always there are as high, so that a row has one upper edge.</summary>
    public const float ButtonHeight = 150;

    public List<CornerEntry> buttons = [];
    public List<ButtonLine> lines = [];

    /// <summary>The button of a type, which the builders must have listed.</summary>
    public SceneObject this[ButtonType type] => buttons.Find(button => button.Type == type)!.Object;

    public SceneObject this[ButtonPositionState corner] => lines.Find(line => line.Corner == corner)!.Object;

    public void Show(ButtonType type, bool isShown)
    {
        this[type].Active = isShown;
        MenuManager.Instance.RefreshButtons();
    }

    /// <summary>Lifts the buttons above whatever lies at the screen's lower edge.</summary>
    public void StandAbove(float height) => Object.Find<UiRect>()!.OffsetMin = new(0, height);

    protected override void OnCreate()
    {
        var positions = LaundryRemoteConfig.Current.buttonPositions;
        foreach (var (type, position) in positions)
            if (buttons.Exists(button => button.Type == type)) Put(type, position);
        // A fetched configuration may be older than a button.
        foreach (var (type, _) in buttons)
            if (!positions.ContainsKey(type)) Put(type, ButtonPositionState.BottomLeft);
    }

    protected override void OnEnable() => SceneManager.onSceneLoaded += OnSceneLoaded;

    protected override void OnDisable() => SceneManager.onSceneLoaded -= OnSceneLoaded;

    void Put(ButtonType type, ButtonPositionState corner) => this[type].SetParent(this[corner], keepWorldPose: false);

    /// <summary>Shows the buttons that are of use in a scene. One that some businesses name is of no use elsewhere.</summary>
    void OnSceneLoaded(SceneType scene)
    {
        if (Business.Find(scene) is not { } opened) return;
        foreach (var (type, _) in buttons)
            if (Array.Exists(Business.All, business => business.Buttons.Contains(type))) Show(type, opened.Buttons.Contains(type));
    }
}
