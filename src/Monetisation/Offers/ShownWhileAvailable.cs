namespace Quenvar.Monetisation;

/// <summary>
/// Shows what invites the player to something, such as a sign or a button, only while he can have it: nobody shall come for nothing. Sits above
/// that; looks every frame.
/// </summary>
public sealed class ShownWhileAvailable : Component
{
    public SceneObject invitation = null!;
    public Func<bool> isAvailable = null!;

    /// <summary>Raised when the invitation has come or gone.</summary>
    public event Action<bool>? OnChanged;

    protected override void OnFrame()
    {
        bool isShown = isAvailable();
        if (invitation.Active == isShown) return;
        invitation.Active = isShown;
        OnChanged.Raise(isShown);
    }
}
