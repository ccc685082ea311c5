using PlovikStudio.ArcadeIdleSystem.Buildings;

namespace PlovikStudio.ArcadeIdleSystem.UI;

/// <summary>
/// Rows of a window that are on sale only once a room is open. The window is as high as the rows that there are. Sits on the window's own
/// object, which is always on, and looks when it starts, as only then the game knows what is open.
/// </summary>
public sealed class RoomRows : Component
{
    public Building room = null!;
    public SceneObject[] rows = [];

    /// <summary>The window's sheet, and its heights without and with the rows.</summary>
    public UiRect sheet = null!;
    public float lowHeight, fullHeight;

    protected override void OnStart()
    {
        Show(room.IsUnlocked);
        if (!room.IsUnlocked) room.onUnlocked.Add(() => Show(true));
    }

    void Show(bool isOpen)
    {
        foreach (var row in rows) row.Active = isOpen;
        sheet.Height = isOpen ? fullHeight : lowHeight;
    }
}
