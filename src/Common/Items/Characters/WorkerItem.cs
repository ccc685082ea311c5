namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>A kind of character that finds its way alone, be it a worker or a customer.</summary>
public sealed class WorkerItem : CharacterItem
{
    /// <summary>What this kind of character is there for.</summary>
    public AIBrainType role = AIBrainType.Worker;

    /// <summary>Pieces that this kind of character fetches and brings.</summary>
    public Currency[] carries = [];

    /// <summary>Packs of extra workers bring one of this kind.</summary>
    public bool comesInPacks;

    /// <summary>How many of this kind can be hired, by the configuration, before further rooms are open.</summary>
    public Func<LaundryRemoteConfig, int> getMaxHires = static _ => 0;

    /// <summary>The building that makes room for more of this kind.</summary>
    public BuildingItem? moreFloor;

    public float acceleration = 5;

    /// <summary>Degrees a second.</summary>
    public float angularSpeed = 720;

    public float stoppingDistance = 0.1f;

    /// <summary>Seconds of a job, for those who work by the clock.</summary>
    public float workTime;
}
