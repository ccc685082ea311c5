namespace Quenvar.Carpet;

/// <summary>
/// The ground before a stand, where whoever stops takes the machine. At work one often pauses there, so that a player who has a machine must come
/// nearer and stop longer: to take this one instead, and most of all to put it back. He keeps what he has taken until he has left.
/// </summary>
public sealed class StandZone : Zone
{
    const float TakeSeconds = 0.4f, SwapSeconds = 0.8f, PutBackSeconds = 1.5f;

    /// <summary>Distance from the stand's middle, to the front.</summary>
    const float MaxSwapDistance = 2, MaxPutBackDistance = 1.2f;

    /// <summary>Says whether the player has the stand's machine in hand, and whether he has any.</summary>
    public Func<bool> isInHand = null!, hasMachine = null!;

    /// <summary>Says whether the player would regret the change, as carpets wait for the machine that he has and not for this one.</summary>
    public Func<bool> isUnwise = null!;

    protected override bool IsCountingPaused => zoneInteractor.IsAlive()
        && (zoneInteractor.HasBusyHands || isUnwise() || Position.Z - zoneInteractor.Transform.Position.Z > MaxDistance);

    float MaxDistance => isInHand() ? MaxPutBackDistance : hasMachine() ? MaxSwapDistance : float.PositiveInfinity;

    protected override void OnTriggerStay(Collider other)
    {
        if (isReady && hasMachine()) return;
        actionStartDuration = isInHand() ? PutBackSeconds : hasMachine() ? SwapSeconds : TakeSeconds;
        base.OnTriggerStay(other);
    }
}
