namespace ZandrelSDK;

/// <summary>Pictures for players.</summary>
public sealed class AvatarResponse
{
    public List<string> avatars = [];
}
