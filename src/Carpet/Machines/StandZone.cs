namespace Quenvar.Carpet;

/// <summary>
/// The ground before a stand, where whoever stops takes the machine. At work one often pauses there, so that a player who has a machine must come
/// nearer and stop longer: to take this one instead, and most of all to put it back. He keeps what he has taken until he has left.
/// </summary>
public sealed class StandZone : Zone
{
    /// <summary>Seconds of standing, and how far to the front from the stand's middle, for each of the three.</summary>
    static readonly (float Seconds, float MaxDistance) Take = (0.4f, float.PositiveInfinity), Swap = (0.8f, 2), PutBack = (1.5f, 1.2f);

    public CarpetPlayerBrain player = null!;

    /// <summary>Says whether the player has the stand's machine in hand.</summary>
    public Func<bool> isInHand = null!;

    protected override void OnTriggerStay(Collider other)
    {
        if (isReady && isInHand()) return;
        (actionStartDuration, float maxDistance) = isInHand() ? PutBack : player.HasMachine ? Swap : Take;
        if (Position.Z - player.Movement.Position.Z <= maxDistance) base.OnTriggerStay(other);
    }
}
