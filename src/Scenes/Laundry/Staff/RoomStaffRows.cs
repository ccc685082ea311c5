namespace Quenvar.SceneBuilders;

/// <summary>
/// Hides rows that sell nothing before a room is open; their window grows with them. Looks when all buildings know what was bought.
/// </summary>
sealed class RoomStaffRows : Component
{
    public Building room = null!;
    public SceneObject[] rows = [];
    public UiRect sheet = null!;

    /// <summary>Height of the sheet before the room is open, and after that.</summary>
    public (float Closed, float Open) heights;

    protected override void OnStart()
    {
        Show(room.IsUnlocked);
        if (!room.IsUnlocked) room.onUnlocked.Add(() => Show(isOpen: true));
    }

    void Show(bool isOpen)
    {
        foreach (var row in rows) row.Active = isOpen;
        sheet.Height = isOpen ? heights.Open : heights.Closed;
    }
}
