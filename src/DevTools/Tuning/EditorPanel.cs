using Quenvar.DevTools;
using ZandrelSDK;

namespace _Game.Scripts;

/// <summary>
/// The testers' second panel: looks, ids, overlays, the picture, and the numbers of the running game. Its builder binds the buttons to the
/// methods here. The rows are for debug builds.
/// </summary>
public sealed class EditorPanel : Panel
{
    /// <summary>Chooses a level. Its row is only shown in scenes that are made of levels.</summary>
    public ChoiceField levelsDropdown = null!;

    public SceneObject levelsRow = null!;

    /// <summary>Caption of the button below all numbers, which also loads the chosen level where there are levels.</summary>
    public UiText applyText = null!;

    /// <summary>A row for each of the <see cref="TunableNumbers"/>, by its title.</summary>
    public readonly Dictionary<string, RangeInputField> rows = [];

    public AsyncButton installationIdButton = null!, zandrelIdButton = null!;

    /// <summary>The player's figures. Lies beside the panel, as it is looked at while the panel is closed.</summary>
    public SceneObject statsShower = null!;

    public PlayerCharacter playerCharacter = null!;
    public UiScroll scroll = null!;

    readonly List<MeshView> _hiddenViews = [];
    bool _isPlayerShown = true;

    EnvSetCheats ThemeCheats => Find<EnvSetCheats>()!;

    /// <summary>What the messaging service knows this installation by, without what follows a colon. Null if that can't be told.</summary>
    public static Task<string?> GetFirebaseId() =>
        Task.FromResult(Zandrel.FirebaseAdapter.IsAlive() ? Zandrel.FirebaseAdapter.AnalyticsInstanceId?.Split(':')[0] : null);

    /// <summary>Opens the panel with the numbers as they are now.</summary>
    public override void Display()
    {
        base.Display();
        SetEditorPanelValues();
    }

    public void ToggleStatsShower() => statsShower.Active = !statsShower.Active;

    public void SetDefaultEnv() => ThemeCheats.OpenOld();

    public void SetBarbietEnv() => ThemeCheats.OpenOldBarbie();

    public void SetHalloweentEnv() => ThemeCheats.OpenOldHalloween();

    public void SetNewBarbietEnv() => ThemeCheats.OpenNewBarbie();

    public void SetColortEnv() => ThemeCheats.OpenNew();

    public void CopySessionLink() => TesterTools.Copy(OutsideServices.Current.SessionRecording?.SessionLink);

    public void CopyVisitorLink() => TesterTools.Copy(OutsideServices.Current.SessionRecording?.VisitorLink);

    /// <summary>Lets the numbers count, and loads the chosen level where there are levels.</summary>
    public void LoadLevelButtonTapped()
    {
        scroll.Progress = 0;
        GameManager.Instance.ResumeGame();
        var levels = Scenes.FindFirst<IHasLevels>();
        if (levels.IsAlive()) levels.LoadLevel(levelsDropdown.Index);
        GetEditorPanelValues();
    }

    public void CloseButtonTapped()
    {
        scroll.Progress = 0;
        GameManager.Instance.ResumeGame();
        Hide();
    }

    /// <summary>Shows the numbers of the running game in the rows.</summary>
    public void SetEditorPanelValues()
    {
        if (!App.IsDebugBuild) return;
        foreach (var number in TunableNumbers.All) number.Fill(rows[number.Title]);
    }

    /// <summary>Applies what stands in the rows to the running game.</summary>
    public void GetEditorPanelValues()
    {
        if (!App.IsDebugBuild) return;
        foreach (var number in TunableNumbers.All) number.Apply(rows[number.Title]);
    }

    public void ToggleDebug()
    {
        var console = TesterTools.Instance.console;
        if (console) console.IsBubbleShown = !console.IsBubbleShown;
    }

    public void ToggleFrames() => TesterTools.Instance.frames.Object.Active = !TesterTools.Instance.frames.Object.Active;

    public void ClearES3Click() => DebugManager.Instance.ClearES3Data(keepProtected: false);

    public void ClearES3KeepProtectedClick() => DebugManager.Instance.ClearES3Data(keepProtected: true);

    /// <summary>Hides the player, but not what he carries, or shows him again.</summary>
    public void ChangeSkinnedMeshVisibility()
    {
        _isPlayerShown = !_isPlayerShown;
        var figure = playerCharacter.CharacterSwitcher.figure;
        if (!_isPlayerShown) _hiddenViews.AddRange(figure.Object.FindAll<MeshView>().Where(static view => view.Enabled));
        foreach (var view in _hiddenViews)
            if (view) view.Enabled = _isPlayerShown;
        if (_isPlayerShown) _hiddenViews.Clear();
    }

    protected override void OnCreate()
    {
        installationIdButton.StartLoading += () => MainThread.StartUnawaited(async () => ShowId(installationIdButton, await GetFirebaseId()));
        zandrelIdButton.StartLoading += () => ShowId(zandrelIdButton, Zandrel.ZandrelId);
        installationIdButton.ButtonClicked += TesterTools.Copy;
        zandrelIdButton.ButtonClicked += TesterTools.Copy;
    }

    protected override void OnStart()
    {
        base.OnStart();
        var levels = Scenes.FindFirst<IHasLevels>();
        levelsRow.Active = levels.IsAlive();
        if (!levels.IsAlive()) return;
        applyText.Text = "LOAD LEVEL";
        levelsDropdown.Show([.. levels.LevelNames], 0);
    }

    static void ShowId(AsyncButton button, string? id)
    {
        button.SetText(id ?? "");
        button.OnFinishLoading();
    }
}
