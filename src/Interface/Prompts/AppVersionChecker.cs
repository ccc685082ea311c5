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
        Preferences.SetText(VersionKey, installed);
        var newest = LaundryRemoteConfig.Current.appVersions.LastOrDefault(version => version.Key.IsBiggerSemantic(installed)).Value;
        if (newest is null)
        {
            ThankForUpdate();
            return;
        }
        if (Settings.Current.StorePage.Length == 0) return; // there is nowhere to get it, and a hard update leaves no other way
        bool isForced = IsOffered(UpdateType.Hard, installed);
        if (!isForced && !IsOffered(UpdateType.Soft, installed)) return;
        var popup = FindPopup(newest.updatePopupType);
        popup.onDidShow += () => popup.overlay.TakesPointer = true;
        popup.onDidHide += () => popup.overlay.TakesPointer = false;
        ShowUpdate(popup, newest);
        if (isForced && popup.closeButton) Scenes.Destroy(popup.closeButton.Object);
    }

    /// <summary>Thanks a player who was told of a new version and has it by now, once.</summary>
    void ThankForUpdate()
    {
        if (Preferences.GetInt(ThanksShownKey) == 1 || Preferences.GetInt(UpdateShownKey) != 1) return;
        Preferences.SetInt(ThanksShownKey, 1);
        updatedPopup.Show();
    }

    DefaultPopup FindPopup(UpdatePopUpType type)
    {
        var popup = updatePopupContainers.Find(container => container.upType == type).popup;
        return popup ? popup : FindInChildren<DefaultPopup>(includesInactive: true)!;
    }

    /// <summary>Whether the first version of this kind in the list is newer than the installed one.</summary>
    static bool IsOffered(UpdateType type, string installed)
    {
        foreach (var (version, group) in LaundryRemoteConfig.Current.appVersions)
            if (group.updateType == type) return version.IsBiggerSemantic(installed);
        return false;
    }

    static void ShowUpdate(DefaultPopup popup, AppVersionGroup group)
    {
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
