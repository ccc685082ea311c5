using PlovikStudio.Utilities.InternetConnection;

namespace _Game.Scripts;

/// <summary>
/// Holds the canvases, panels and currency floaters of the main interface and pays out money from wherever it is earned on the screen. Lives
/// in the managers scene; set up by the interface's builder.
/// </summary>
public sealed class MenuManager : Singleton<MenuManager>, ISettingsPanel
{
    public GamePanel gamePanel = null!;
    public SettingsPanel settingsPanel = null!;
    public ClaimPopup claimPopup = null!;
    public DetergentClaimPopup detergentClaimPopup = null!;

    /// <summary>The heads-up canvas.</summary>
    public SceneObject mainCanvas = null!;

    /// <summary>The shop's canvas, on which the notes of money piles fly, too.</summary>
    public SceneObject iAPCanvas = null!;

    public CurrencyFloater diamondFloater = null!, ticketFloater = null!;

    /// <summary>Pays out money from the interface: a floater for the money of each business.</summary>
    public readonly Dictionary<Currency, CurrencyFloater> moneyFloaters = [];

    /// <summary>Counts down to the next mystery box of the laundry.</summary>
    public MysteryTimer mysteryTimer = null!;

    /// <summary>Columns and rows of buttons that are lined up anew when one comes or goes.</summary>
    public List<UiFlow> verticalLayoutGroup = [];

    /// <summary>Holds the currency counters.</summary>
    public SceneObject currencyCanvas = null!;

    /// <summary>Only on if the configuration wants lost connections to be shown.</summary>
    public InternetConnectionChecker internetConnectionChecker = null!;

    /// <summary>A rectangle for working out where something in the world lies on the canvas.</summary>
    public UiRect sampleRectTrans { get; private set; } = null!;

    public GamePanel GamePanel => gamePanel;
    public SettingsPanel SettingsPanel => settingsPanel;
    public ClaimPopup ClaimPopup => claimPopup;
    public DetergentClaimPopup DetergentClaimPopup => detergentClaimPopup;
    public MysteryTimer MysteryTimer => mysteryTimer;
    public SceneObject MainCanvas => mainCanvas;
    public SceneObject IAPCanvas => iAPCanvas;
    public SceneObject CurrencyCanvas => currencyCanvas;
    public CurrencyFloater DiamondFloater => diamondFloater;
    public CurrencyFloater TicketFloater => ticketFloater;

    /// <summary>
    /// Whether the settings may open: not before the first scene is there, nor while doors move or are shut, or anything else lies over the screen.
    /// They would open below it, and stop the time that it needs to go away.
    /// </summary>
    bool CanOpenSettings =>
        gamePanel.IsActiveAndEnabled && SceneController.Instance && !SceneManager.Instance.IsBetweenScenes && !settingsPanel.Object.Active
        && !Ui.IsCovered(gamePanel.settingsButton);

    public CurrencyFloater GetMoneyFloater(SceneType sceneType) => moneyFloaters[Business.Of(sceneType).Money];

    /// <summary>Pays an amount of laundry money in the money of the present scene, from an element of the interface.</summary>
    public void EarnCurrency(SceneObject source, int amount) => EarnCurrency(source, amount, 0, 0);

    /// <inheritdoc cref="EarnCurrency(SceneObject, int)"/>
    public void EarnCurrency(SceneObject source, int amount, int iconCount) => EarnCurrency(source, amount, iconCount, 0);

    /// <inheritdoc cref="EarnCurrency(SceneObject, int)"/>
    public void EarnCurrency(SceneObject source, int amount, int iconCount, float delay)
    {
        var scene = PersistManager.Instance.currentScene;
        GetMoneyFloater(scene).EarnCurrency(source.Position, Business.Of(scene).Exchange(amount), iconCount, delay);
    }

    public void RefreshButtons()
    {
        foreach (var column in verticalLayoutGroup) column.ArrangeNow();
    }

    public void HideAllPanels()
    {
        gamePanel.Hide();
        settingsPanel.Hide();
    }

    public void OnLevelLoad()
    {
        HideAllPanels();
        gamePanel.Display();
    }

    /// <summary>Opens the settings. The game stands still meanwhile.</summary>
    public void GamePanelSettingsButtonTapped(GamePanel panel)
    {
        GamePause.Stop();
        settingsPanel.Display();
    }

    public void SettingsPanelCloseButtonTapped(SettingsPanel panel)
    {
        GamePause.GoOn();
        panel.Hide();
    }

    protected override void OnStart()
    {
        settingsPanel.listener = this;
        internetConnectionChecker.Object.Active = LaundryRemoteConfig.Current.noInternetPopup;
        Scenes.Create("Sample", mainCanvas, sample => sampleRectTrans = sample.Add<UiRect>());
    }

    /// <summary>Hears the keys of the window on top, for its main button and for closing. Without any, the latter opens the settings.</summary>
    protected override void OnFrame()
    {
        if (Ui.HasWindow && !Ui.IsDeaf) MainButton.HearKey();
        if (!Input.IsPressed(Key.Escape)) return;
        bool hasWindow = Ui.HasWindow;
        if (!Ui.CloseTop() && !hasWindow && CanOpenSettings) gamePanel.SettingsButtonTapped();
    }
}
