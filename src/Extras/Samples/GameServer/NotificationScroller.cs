/*
 * Loads the player's messages into NotificationCells and deletes one on the server when its cell
 * raises OnDelete.
 */
using Nakama;
using Quenvar.Extras;

namespace ZandrelSDK;

/// <summary>Lists the server's messages for the player.</summary>
public sealed class NotificationScroller : ScrollDataSource<NotificationList>, ICellDelegate<CellItem<Notification>>
{
    const int Limit = 100;

    public Task<bool> ListNotifications() => Load(() => SampleServerRequests.Adapter.ListNotifications(Limit, cursor: ""));

    public override int GetItemCount() => data.Notifications?.Count ?? 0;

    public override void SetCell(Component cell, int index)
    {
        if (cell is not NotificationCell notificationCell) return;
        notificationCell.Delegate = this;
        // SetCell runs again on the same cell at each reload. Without removing the handler first,
        // one press would send as many deletions as there were reloads.
        notificationCell.OnDelete -= OnDelete;
        notificationCell.OnDelete += OnDelete;
        notificationCell.Configure(data.Notifications[index], index);
    }

    void OnDelete(NotificationCell cell)
    {
        // Read before the request, since the cell may show another message by the time the answer
        // is logged.
        string id = cell.Item!.Id;
        _ = SampleServerRequests.Use(async server =>
        {
            await server.DeleteNotifications([id]);
            ZandrelLogger.Log($"Notification {id} is deleted successfully");
        });
    }
}
