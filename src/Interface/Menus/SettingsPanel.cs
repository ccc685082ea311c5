using ZandrelSDK;

namespace _Game.Scripts;

/// <summary>Somebody who hears when the player leaves the settings.</summary>
public interface ISettingsPanel
{
    void SettingsPanelCloseButtonTapped(SettingsPanel panel);
}

/// <summary>
/// Sound, music and, where something can, vibration and the full screen, the version, the ways to the makers and out of the game. The menu manager
/// opens it while the game stands still; its object is on from then until its popup has gone. The scene binds switches, links and the close button to
/// the methods here.
/// </summary>
public sealed class SettingsPanel : Panel
{
    public SwitchToggle audioToggle = null!, musicToggle = null!, vibrationToggle = null!, fullScreenToggle = null!;
    public UiText versionText = null!;
    public Popup popup = null!;

    /// <summary>The row for vibration, there only if something can vibrate.</summary>
    public SceneObject vibrationRow = null!;

    /// <summary>What only a desktop has: the row for the full screen, and the way out.</summary>
    public SceneObject fullScreenRow = null!, quitButton = null!;

    /// <summary>
    /// Links to the questions of consent, there only if it is needed at all, and to the makers, there only if they have an address.
    /// </summary>
    public SceneObject consentButton = null!, revokeConsentButton = null!, contactUsButton = null!;

    /// <summary>Switches and links, one below the other.</summary>
    public UiColumn layoutGroup = null!;

    [Unwired("The menus listen once they live.")]
    public ISettingsPanel listener = null!;

    /// <summary>Covers the panel while the consent form loads.</summary>
    public UIPanel loadingPanel = null!;

    /// <summary>The switches are being set to what is saved; nobody has pressed them.</summary>
    bool _isUpdating;

    public override void Display()
    {
        vibrationRow.Active = Haptics.IsAvailable;
        fullScreenRow.Active = quitButton.Active = App.Host is not null;
        consentButton.Active = revokeConsentButton.Active = CmpService.Instance.HasSupportedCmp;
        contactUsButton.Active = LaundryRemoteConfig.Current.contactUsMail.Length > 0;
        layoutGroup.ArrangeNow();
        UpdateToggleStates();
        base.Display();
        popup.Show();
    }

    /// <summary>Does nothing: the panel goes when its popup has gone.</summary>
    public override void Hide() { }

    public void OnPopupDidHide() => base.Hide();

    public void CloseButtonTapped()
    {
        listener.SettingsPanelCloseButtonTapped(this);
        FeedbackManager.Instance.PlaySound();
    }

    public void OnToggleSwitch(SwitchToggle toggle)
    {
        if (_isUpdating) return;
        var player = PersistManager.Instance;
        if (toggle == audioToggle) player.SoundsEnabled = toggle.IsOn;
        else if (toggle == musicToggle) player.MusicEnabled = toggle.IsOn;
        else if (toggle == vibrationToggle) player.HapticsEnabled = toggle.IsOn;
        else if (toggle == fullScreenToggle && App.Host is { } host) host.FillsScreen = toggle.IsOn;
        FeedbackManager.Instance.PlaySound();
    }

    public void UpdateToggleStates()
    {
        _isUpdating = true;
        var player = PersistManager.Instance;
        audioToggle.IsOn = player.SoundsEnabled;
        musicToggle.IsOn = player.MusicEnabled;
        vibrationToggle.IsOn = player.HapticsEnabled;
        fullScreenToggle.IsOn = App.Host is { FillsScreen: true };
        _isUpdating = false;
    }

    public void RevokeClick()
    {
        loadingPanel.Open();
        CmpService.Instance.ShowCmp(_ => loadingPanel.Close());
    }

    public void ContactUsClick()
    {
        AnalyticsManager.Instance.SendEvent("contact_us_clicked");
        URLHandler.SendEmail(LaundryRemoteConfig.Current.contactUsMail, App.ProductName, ApplicationUtils.GetAppBulkInfo());
    }

    /// <param name="index">0 for the privacy page, 1 for the question about personal advertisements.</param>
    public void PrivacyTermsClick(int index)
    {
        AnalyticsManager.Instance.SendEvent("privacy_terms_clicked");
        ConsentManager.Instance.OnSettingsClick(index);
    }

    protected override void OnCreate() => UpdateToggleStates();

    protected override void OnStart()
    {
        versionText.Text = $"Version {ApplicationUtils.GetAppBundledVersion()}";
        // Not earlier: at its creation the popup hides itself, too.
        popup.onDidHide += OnPopupDidHide;
        base.OnStart();
    }

    /// <summary>A key changes the screen, too.</summary>
    protected override void OnFrame()
    {
        if (App.Host is { } host && host.FillsScreen != fullScreenToggle.IsOn) UpdateToggleStates();
    }
}
