namespace Quenvar.Carpet;

/// <summary>
/// The ground before a stand, where whoever stops takes the machine. To put it back takes a longer stop: at work one often pauses there.
/// </summary>
public sealed class StandZone : Zone
{
    const float TakeSeconds = 0.4f, PutBackSeconds = 1.5f;

    /// <summary>Says whether the player has the stand's machine in hand.</summary>
    public Func<bool> isInHand = null!;

    protected override void OnTriggerStay(Collider other)
    {
        actionStartDuration = isInHand() ? PutBackSeconds : TakeSeconds;
        base.OnTriggerStay(other);
    }
}
