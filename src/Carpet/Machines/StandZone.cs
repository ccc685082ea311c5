namespace Quenvar.Carpet;

/// <summary>
/// The ground before a stand, where whoever stops takes the machine. To put it back takes a longer stop: at work one often pauses there. Whoever has
/// done either has to leave before he can do the other, so that a small step changes nothing.
/// </summary>
public sealed class StandZone : Zone
{
    const float TakeSeconds = 0.4f, PutBackSeconds = 1.5f, MaxSwapDistance = 2;

    /// <summary>Says whether the player has the stand's machine in hand.</summary>
    public Func<bool> isInHand = null!;

    /// <summary>Says whether the player has any machine in hand.</summary>
    public Func<bool> hasMachine = null!;

    /// <summary>Who has just been at work on a carpet beside the stand only pauses there, and so does who has a machine and stops farther away.</summary>
    protected override bool IsCountingPaused => zoneInteractor.IsAlive()
        && (zoneInteractor.HasBusyHands || (hasMachine() && Position.Z - zoneInteractor.Transform.Position.Z > MaxSwapDistance));

    protected override void OnTriggerStay(Collider other)
    {
        if (isReady) return;
        actionStartDuration = isInHand() ? PutBackSeconds : TakeSeconds;
        base.OnTriggerStay(other);
    }
}
