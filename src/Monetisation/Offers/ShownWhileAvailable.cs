namespace Quenvar.Monetisation;

/// <summary>Shows a button only while the player can have what it offers. Sits above that; looks every frame.</summary>
public sealed class ShownWhileAvailable : Component
{
    public SceneObject invitation = null!;
    public Func<bool> isAvailable = null!;

    protected override void OnFrame() => invitation.Active = isAvailable();
}
