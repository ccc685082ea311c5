namespace Quenvar.World;

/// <summary>
/// Keeps a lock small, a padlock in a bubble, until the player comes near: then it says why it is there, and rises to leave him in sight. Stands on
/// the lock and looks every frame.
/// </summary>
public sealed class LockBubbleView : Component
{
    const float NearDistance = 7, GrowSeconds = 0.2f;

    /// <summary>How far the lock rises, in units of its bubble: as far as somebody who stands below it covers.</summary>
    const float Rise = 120;

    public PlayerMovement player = null!;
    public UiRect bubble = null!;
    public SceneObject text = null!;

    /// <summary>What the lock's bubble leaves free at either side and above while it is small.</summary>
    public Vector2 inset;

    /// <summary>How far the lock's bubble is open; null until the first look.</summary>
    float? _openShare;

    protected override void OnFrame()
    {
        bool isNear = Vector3.Distance(player.Position.Flat(), Position.Flat()) < NearDistance;
        float goal = isNear ? 1 : 0;
        float share = _openShare is { } last ? Numbers.MoveTowards(last, goal, Clock.Delta / GrowSeconds) : goal;
        if (share == _openShare) return;
        _openShare = share;
        text.Active = share == 1;
        var free = inset * (1 - Eases.At(Ease.OutQuad, share));
        float rise = share * Rise;
        bubble.Fill(free.X, rise, free.X, free.Y - rise);
    }
}
