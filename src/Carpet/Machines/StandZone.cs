namespace Quenvar.Carpet;

/// <summary>
/// The ground before a stand, where whoever stops takes the machine. At work one often pauses there, so that a player who has a machine must come
/// nearer and stop longer: to take this one instead, and most of all to put it back. He keeps what he has taken until he has left.
/// </summary>
public sealed class StandZone : Zone
{
    /// <summary>Seconds of standing, and how far before and behind the stand's middle, for each of the three. Couches lie behind it.</summary>
    static readonly (float Seconds, float MaxBefore, float MaxBehind)
        Take = (0.4f, float.PositiveInfinity, float.PositiveInfinity), Swap = (0.8f, 2, 0.7f), PutBack = (1.5f, 1.2f, 0.7f);

    public CarpetPlayerBrain player = null!;

    /// <summary>Says whether the player has the stand's machine in hand.</summary>
    public Func<bool> isInHand = null!;

    protected override void OnTriggerStay(Collider other)
    {
        if (isReady && isInHand()) return;
        (actionStartDuration, float maxBefore, float maxBehind) = isInHand() ? PutBack : player.HasMachine ? Swap : Take;
        float distance = Position.Z - player.Movement.Position.Z;
        if (distance <= maxBefore && distance >= -maxBehind) base.OnTriggerStay(other);
    }
}
