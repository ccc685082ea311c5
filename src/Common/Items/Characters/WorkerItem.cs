namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>Everybody who finds the way alone: workers and customers.</summary>
public sealed class WorkerItem : CharacterItem
{
    /// <summary>What it is hired for.</summary>
    public AIBrainType role = AIBrainType.Worker;

    /// <summary>What it fetches and brings.</summary>
    public Currency[] carries = [];

    /// <summary>Packs of extra workers bring one of this kind.</summary>
    public bool comesInPacks;

    /// <summary>How many can be hired, by the configuration, before further rooms are open.</summary>
    public Func<LaundryRemoteConfig, int> hiresAtFirst = static _ => 0;

    public float acceleration = 5;

    /// <summary>Degrees a second.</summary>
    public float angularSpeed = 720;

    public float stoppingDistance = 0.1f;

    /// <summary>Seconds of a job, for those who work by the clock.</summary>
    public float workTime;
}
