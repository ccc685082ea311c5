using Nakama;
using Quenvar.Extras;

namespace ZandrelSDK;

/// <summary>The player as the game server knows him. Filled by <see cref="NakamaExample"/>.</summary>
public sealed class PlayerInfo : Component
{
    public UiText txtId = null!, txtDeviceId = null!;
    public UiTextField txDisplayName = null!, txtFieldAvatar = null!;

    /// <summary>Shown while something is being sent.</summary>
    public SceneObject loadingObject = null!;

    User _user = new();

    public void Setup(User user)
    {
        _user = user;
        txtId.Text = user.Id;
        txtDeviceId.Text = user.Devices.FirstOrDefault() ?? "";
        txDisplayName.Text = user.DisplayName ?? user.Username;
        txtFieldAvatar.Text = user.AvatarUrl;
    }

    public void SetAvatar(string url)
    {
        _user.AvatarUrl = url;
        txtFieldAvatar.Text = url;
    }

    /// <summary>Sends the player's name and picture to the server; called by a button.</summary>
    public void UpdateUser() => _ = SampleServerRequests.Use(async server =>
    {
        ZandrelLogger.Log("UpdateUser");
        loadingObject.Active = true;
        try
        {
            await server.UpdateUser(_user.Username, txDisplayName.Text, _user.AvatarUrl);
        }
        finally
        {
            if (this) loadingObject.Active = false;
        }
    });

    protected override void OnCreate() => loadingObject.Active = false;
}
