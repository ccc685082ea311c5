using PlovikStudio.UIElements;

namespace Quenvar.Game;

/// <summary>
/// Tells the player, once a run each, that the game can't be saved and that the settings can't be understood. Looks every frame until saving
/// has failed. Lives in the managers scene.
/// </summary>
public sealed class FileNotices : Component
{
    public Popup failingSaves = null!, settingsMistake = null!;

    protected override void OnStart()
    {
        if (Settings.Mistake.Length > 0) settingsMistake.Show();
    }

    protected override void OnFrame()
    {
        if (!SaveStore.IsFailing || settingsMistake.state == Popup.State.Showing) return;
        failingSaves.Show();
        Enabled = false;
    }
}
