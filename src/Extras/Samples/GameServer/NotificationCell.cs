using Nakama;

namespace ZandrelSDK;

/// <summary>One message.</summary>
public sealed class NotificationCell : CellItem<Notification>
{
    public UiText txtId = null!, txtSubject = null!, txtCreateDate = null!;

    public event Action<NotificationCell>? OnDelete;

    public override void Configure(Notification item, int index)
    {
        base.Configure(item, index);
        txtId.Text = item.Id;
        txtSubject.Text = Plain(item.Subject);
        txtCreateDate.Text = Utils.ToTimeAgo(item.CreateUtcTime);
    }

    /// <summary>Bound to its button.</summary>
    public void OnDeleteClick() => OnDelete.Raise(this);
}
