using Nakama;

namespace ZandrelSDK;

/// <summary>A cell for one message from the server.</summary>
public sealed class NotificationCell : CellItem<Notification>
{
    public UiText txtId = null!, txtSubject = null!, txtCreateDate = null!;

    public event Action<NotificationCell>? OnDelete;

    public override void Configure(Notification item, int index)
    {
        base.Configure(item, index);
        txtId.Text = item.Id;
        txtSubject.Text = RemoveTags(item.Subject);
        txtCreateDate.Text = Utils.ToTimeAgo(item.CreateUtcTime);
    }

    /// <summary>Asks the list to delete the message; called by the cell's button.</summary>
    public void OnDeleteClick() => OnDelete.Raise(this);
}
