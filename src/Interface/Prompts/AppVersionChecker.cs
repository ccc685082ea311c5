using PlovikStudio.Utilities.AppVersionChecker;

namespace _Game.Scripts;

/// <summary>
/// Tells players of an old version about the new one, and thanks them once they have it. Looks once, a second after the managers scene has started.
/// </summary>
public sealed class AppVersionChecker : Component
{
    const float CheckDelay = 1;
    const string UpdateShownKey = "is_force_popup_showed", ThanksShownKey = "is_updated_popup_showed", VersionKey = "version";

    /// <summary>Popups that tell of a new version, one for each layout.</summary>
    public List<(DefaultPopup popup, UpdatePopUpType upType)> updatePopupContainers = [];

    /// <summary>Popup that thanks the player, shown once after an update.</summary>
    public Popup updatedPopup = null!;

    AppVersionGroup _selectedAppVersionGroup = new();
    DefaultPopup _popup = null!;

    public void OpenStore() => App.OpenAddress(Settings.Current.StorePage);

    protected override void OnStart() => StartRoutine(Check());

    IEnumerator Check()
    {
        yield return Wait.Seconds(CheckDelay);
        ShowPopupForVersion(App.Version);
    }

    /// <summary>
    /// Looks for newer versions. The last one of the list gives the texts; the first hard or soft one decides whether there is a popup at all.
    /// </summary>
    void ShowPopupForVersion(string installed)
    {
        var versions = LaundryRemoteConfig.Current.appVersions;
        bool isNewest = true;
        foreach (var (version, group) in versions)
            if (version.IsBiggerSemantic(installed))
            {
                _selectedAppVersionGroup = group;
                isNewest = false;
            }
        if (isNewest && Preferences.GetInt(ThanksShownKey) != 1 && Preferences.GetInt(UpdateShownKey) == 1)
        {
            Preferences.SetInt(ThanksShownKey, 1);
            updatedPopup.Show();
        }
        Preferences.SetText(VersionKey, installed);

        _popup = updatePopupContainers.Find(container => container.upType == _selectedAppVersionGroup.updatePopupType).popup;
        if (_popup == null) _popup = FindInChildren<DefaultPopup>(includesInactive: true)!;
        _popup.onDidShow += () => _popup.overlay.TakesPointer = true;
        _popup.onDidHide += () => _popup.overlay.TakesPointer = false;
        if (IsOffered(UpdateType.Hard))
        {
            ShowUpdate();
            if (_popup.closeButton) Scenes.Destroy(_popup.closeButton.Object);
        }
        else if (IsOffered(UpdateType.Soft)) ShowUpdate();

        bool IsOffered(UpdateType type)
        {
            foreach (var (version, group) in versions)
                if (group.updateType == type) return version.IsBiggerSemantic(installed);
            return false;
        }
    }

    void ShowUpdate()
    {
        var (group, popup) = (_selectedAppVersionGroup, _popup);
        if (!string.IsNullOrEmpty(group.title)) popup.title.Text = Markup.RemoveTags(group.title);
        if (!string.IsNullOrEmpty(group.message)) popup.description.Text = Markup.RemoveTags(group.message);
        if (!string.IsNullOrEmpty(group.imageUrl))
            PictureDownload.Start(group.imageUrl, (picture, problem) =>
            {
                if (picture is null) Log.Error($"Firebase image link request error: {problem}");
                else if (popup.icon) popup.icon.Picture = picture;
            });
        popup.Show();
        Preferences.SetInt(ThanksShownKey, 0);
        Preferences.SetInt(UpdateShownKey, 1);
        Preferences.Flush();
    }
}
