namespace Quenvar.World;

/// <summary>
/// Keeps a lock small, a padlock in a bubble, until the player comes near: then it says why it is there. Stands on the lock and looks every frame.
/// </summary>
public sealed class LockReason : Component
{
    const float Near = 7, Seconds = 0.2f;

    public UiRect bubble = null!;
    public SceneObject text = null!;

    /// <summary>What the lock's bubble leaves free at either side and above while it is small.</summary>
    public Vector2 inset;

    float _share = -1;

    protected override void OnFrame()
    {
        bool isNear = Vector3.Distance(PlayerMovement.Current.Position.Flat(), Position.Flat()) < Near;
        float share = _share < 0 ? isNear ? 1 : 0 : Math.Clamp(_share + (isNear ? 1 : -1) * Clock.Delta / Seconds, 0, 1);
        if (share == _share) return;
        _share = share;
        text.Active = share == 1;
        var free = inset * (1 - Eases.At(Ease.OutQuad, share));
        bubble.Fill(free.X, 0, free.X, free.Y);
    }
}
