using Quenvar.DevTools;
using ZandrelSDK;

namespace _Game.Scripts;

/// <summary>
/// The testers' second panel: looks, ids, overlays, the picture, and the numbers of the running game. Its builder binds the buttons to the
/// methods here.
/// The rows are for debug builds.
/// </summary>
public sealed class EditorPanel : Panel, IGameEventListener<object?>
{
    /// <summary>Its row is only shown in scenes that are made of levels.</summary>
    public ChoiceField levelsDropdown = null!;

    public SceneObject levelsRow = null!;

    /// <summary>On the button below all numbers, which also loads the chosen level where there are levels.</summary>
    public UiText applyText = null!;

    /// <summary>Carries the panel.</summary>
    public readonly ObjectEvent onEditorPanelChange = new();

    /// <summary>Named like their keys in the saves.</summary>
    public RangeInputField gameLevel = null!, superWorkerSpawnDelay = null!, superWorkerMoveSpeed = null!, currencyStorageSentMaxItem = null!,
        machineInputCapacity = null!, machine1InputCapacity = null!, machine2InputCapacity = null!,
        machineProduceDuration = null!, machine1ProduceDuration = null!, machine2ProduceDuration = null!,
        stackDuration = null!, moneyMultiplier = null!, customerStackDuration = null!, raySpeed = null!, rayStackDuration = null!,
        customerMinCloth = null!, customerMaxCloth = null!, shoeCustomerMinShoe = null!, shoeCustomerMaxShoe = null!, maxShoeCustomerCount = null!,
        cashDeskCapacity = null!, shoeCleanerMaxCapacity = null!;

    public AsyncButton installationIdButton = null!, zandrelIdButton = null!;
    public IEditorPanel listener = null!;

    /// <summary>The player's figures. Lies beside the panel, as it is looked at while the panel is closed.</summary>
    public SceneObject statsShower = null!;

    public UiScroll scroll = null!;

    readonly List<MeshView> _hidden = [];
    bool activirtState = true;

    EnvSetCheats Surroundings => Find<EnvSetCheats>()!;

    /// <summary>What the messaging service knows this installation by, without what follows a colon. Null if that can't be told.</summary>
    public static Task<string?> GetInstallationId() =>
        Task.FromResult(Zandrel.FirebaseAdapter.IsAlive() ? Zandrel.FirebaseAdapter.AnalyticsInstanceId?.Split(':')[0] : null);

    /// <summary>Shows the numbers as they are now.</summary>
    public override void Display()
    {
        base.Display();
        SetEditorPanelValues();
    }

    public void ToggleStatsShower() => statsShower.Active = !statsShower.Active;

    public void SetDefaultEnv() => Surroundings.OpenOld();

    public void SetBarbietEnv() => Surroundings.OpenOldBarbie();

    public void SetHalloweentEnv() => Surroundings.OpenOldHalloween();

    public void SetNewBarbietEnv() => Surroundings.OpenNewBarbie();

    public void SetColortEnv() => Surroundings.OpenNew();

    /// <summary>Lets the numbers count, and loads the chosen level where there are levels.</summary>
    public void LoadLevelButtonTapped()
    {
        scroll.Progress = 0;
        listener.EditorPanelLoadLevelButtonTapped(this, levelsDropdown.Index);
        onEditorPanelChange.Raise(this);
        GetEditorPanelValues();
    }

    public void CloseButtonTapped()
    {
        scroll.Progress = 0;
        listener.EditorPanelCloseButtonTapped(this);
    }

    public void SetEditorPanelValues()
    {
        if (!App.IsDebugBuild) return;
        foreach (var setter in Scenes.FindAll<IEditorPanelSetter>()) setter.SetEditorPanelValues(this);
    }

    public void GetEditorPanelValues()
    {
        if (!App.IsDebugBuild) return;
        foreach (var getter in Scenes.FindAll<IEditorPanelGetter>()) getter.GetEditorPanelValues(this);
    }

    public void ToggleDebug()
    {
        if (TesterTools.Instance.console is var console && console) console.IsPopupEnabled = !console.IsPopupEnabled;
    }

    public void ToggleFrames() => TesterTools.Instance.frames.Object.Active = !TesterTools.Instance.frames.Object.Active;

    public void ClearES3Click() => DebugManager.Instance.ClearES3Data(false);

    public void ClearES3KeepProtectedClick() => DebugManager.Instance.ClearES3Data(true);

    /// <summary>Hides the player, but not what he carries, or shows him again.</summary>
    public void ChangeSkinnedMeshVisibility()
    {
        activirtState = !activirtState;
        var figure = GameManager.Instance.PlayerCharacter.CharacterSwitcher.figure;
        if (!activirtState) _hidden.AddRange(figure.Object.FindAll<MeshView>().Where(static view => view.Enabled));
        foreach (var view in _hidden)
            if (view) view.Enabled = activirtState;
        if (activirtState) _hidden.Clear();
    }

    /// <summary>Tells whoever takes part in the running game.</summary>
    void IGameEventListener<object?>.OnEventRaised(object? changed)
    {
        if (!App.IsDebugBuild) return;
        foreach (var other in Scenes.FindAll<IEditorPanelListener>()) other.OnEditorPanelChange(changed);
    }

    protected override void OnCreate()
    {
        onEditorPanelChange.RegisterListener(this);
        installationIdButton.StartLoading += () => Main.Run(async () => ShowId(installationIdButton, await GetInstallationId()));
        zandrelIdButton.StartLoading += () => ShowId(zandrelIdButton, Zandrel.ZandrelId);
        installationIdButton.ButtonClicked += TesterTools.Copy;
        zandrelIdButton.ButtonClicked += TesterTools.Copy;
    }

    protected override void OnStart()
    {
        base.OnStart();
        levelsRow.Active = LevelManager.Instance;
        if (LevelManager.Instance) applyText.Text = "LOAD LEVEL";
        levelsDropdown.Show([.. (LevelSettings.Current?.allLevelPrefabs ?? []).Select(static level => level.Name)], 0);
        gameLevel.SetInitialValue(PersistManager.Instance.GameLevel);
    }

    static void ShowId(AsyncButton button, string? id)
    {
        button.SetText(id ?? "");
        button.OnFinishLoading();
    }
}
