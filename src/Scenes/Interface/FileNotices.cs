namespace Quenvar.SceneBuilders;

/// <summary>
/// Tells the player, once a run each, that the settings can't be understood, that a part of the game was damaged beyond repair and that it can't
/// be saved. Looks every frame, as files are opened when they are needed. Lives in the managers scene.
/// </summary>
public sealed class FileNotices : Component
{
    public Popup failingSavesPopup = null!, settingsMistakePopup = null!, lostSavesPopup = null!;

    /// <summary>Text with the names of the files that were kept.</summary>
    public UiText lostFilesText = null!;

    int _toldLostFiles;
    bool _isFailureTold;

    protected override void OnStart()
    {
        if (Settings.Mistake.Length > 0) settingsMistakePopup.Show();
    }

    protected override void OnFrame()
    {
        if (settingsMistakePopup.state == Popup.State.Showing) return;
        if (SaveStore.LostFiles.Count > _toldLostFiles)
        {
            _toldLostFiles = SaveStore.LostFiles.Count;
            lostFilesText.Text = string.Join(", ", SaveStore.LostFiles.Select(Path.GetFileName));
            lostSavesPopup.Show();
        }
        else if (SaveStore.IsFailing && !_isFailureTold && lostSavesPopup.state != Popup.State.Showing)
        {
            _isFailureTold = true;
            failingSavesPopup.Show();
        }
    }
}
