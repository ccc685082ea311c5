using PlovikStudio.Managers;

namespace _Game.Scripts;

// The panels and popups that belong to no business.
public sealed partial class MenuManager
{
    public SettingsPanel settingsPanel = null!;
    public ClaimPopup claimPopup = null!;
    public DetergentClaimPopup detergentClaimPopup = null!;

    /// <summary>Only there for testers.</summary>
    public EditorPanel? editorPanel;

    public SettingsPanel SettingsPanel => settingsPanel;
    public ClaimPopup ClaimPopup => claimPopup;
    public DetergentClaimPopup DetergentClaimPopup => detergentClaimPopup;

    /// <summary>Not before the first scene is there, nor behind the doors between two.</summary>
    bool CanOpenSettings =>
        gamePanel.IsOn && SceneController.Instance && !SceneManager.Instance.isSceneChanging && !settingsPanel.Object.Active;

    /// <summary>The game stands still while the settings are open.</summary>
    public void GamePanelSettingsButtonTapped(GamePanel panel)
    {
        GameManager.Instance.PauseGame();
        settingsPanel.Display();
    }

    public void SettingsPanelCloseButtonTapped(SettingsPanel panel)
    {
        GameManager.Instance.ResumeGame();
        panel.Hide();
    }

    public void EditorPanelLoadLevelButtonTapped(EditorPanel panel, int levelIdx)
    {
        GameManager.Instance.ResumeGame();
        LevelManager.Instance.LoadLevel(levelIdx);
    }

    public void EditorPanelCloseButtonTapped(EditorPanel panel)
    {
        GameManager.Instance.ResumeGame();
        panel.Hide();
    }

    public void LevelFailedPanelTryAgainButtonTapped(LevelFailedPanel panel) => LevelManager.Instance.RestartCurrentLevel();

    public void LevelSucceededPanelNextButtonTapped(LevelSucceededPanel panel) => LevelManager.Instance.LoadNextLevel();
}
