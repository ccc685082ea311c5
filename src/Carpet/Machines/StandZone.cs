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

    public CarpetPlayerBrain player = null!;

    /// <summary>Says whether the player has the stand's machine in hand.</summary>
    public Func<bool> isInHand = null!;

    /// <summary>The machine for carpets that waits here; none where it is one for couches.</summary>
    public CarpetCleaningMachineType machineType;

    /// <summary>The shop's stations, whose carpets say which machines are needed.</summary>
    public List<CarpetStation> stations = [];

    protected override bool IsCountingPaused => zoneInteractor.IsAlive()
        && (zoneInteractor.HasBusyHands || WouldBeMissed || Position.Z - zoneInteractor.Transform.Position.Z > MaxDistance);

    /// <summary>Whether a carpet waits for the machine that the player would lose here, and none for the one that he would get.</summary>
    bool WouldBeMissed =>
        IsNeeded(player.CarpetCleaningMachineSelector.currentCleaningMachineType) && (isInHand() || !IsNeeded(machineType));

    float MaxDistance => isInHand() ? MaxPutBackDistance : player.HasMachine ? MaxSwapDistance : float.PositiveInfinity;

    protected override void OnTriggerStay(Collider other)
    {
        if (isReady && player.HasMachine) return;
        actionStartDuration = isInHand() ? PutBackSeconds : player.HasMachine ? SwapSeconds : TakeSeconds;
        base.OnTriggerStay(other);
    }

    bool IsNeeded(CarpetCleaningMachineType machine)
    {
        if (machine == CarpetCleaningMachineType.None) return false;
        foreach (var station in stations)
            if (station.hasCarpet && station.WantedMachine == machine) return true;
        return false;
    }
}
