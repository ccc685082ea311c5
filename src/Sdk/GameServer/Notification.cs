/*
 * Holds one message, whose JSON content is parsed when Content is set and then serves ContentDict
 * and BundleId.
 */
using ZandrelSDK;

namespace Nakama;

/// <summary>A message for the player.</summary>
public sealed class Notification
{
    readonly JsonTextMap _content = new();

    public string Id { get; set; } = "";
    public NotificationCode Code { get; set; }
    public string Subject { get; set; } = "";
    public string SenderId { get; set; } = "";
    public bool Persistent { get; set; }
    public string CreateTime { get; set; } = "";
    public string Content { get => _content.Text; set => _content.Set(value); }
    public IReadOnlyDictionary<string, object?>? ContentDict => _content.Map;
    /// <summary>
    /// Parsed from CreateTime at each read, so it follows a later change of that text.
    /// </summary>
    public DateTime CreateUtcTime => Utils.Parse(CreateTime).ToUniversalTime();
    public string? BundleId => _content.Find("bundle_id");
}
