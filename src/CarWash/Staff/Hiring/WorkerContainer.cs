namespace _Game.Scripts;

/// <summary>One kind of worker of the car wash: what hiring costs, and what he can do by now.</summary>
public sealed class WorkerContainer
{
    public string eventKey = "", workerKey = "", hireText = "", hireDescription = "";
    public Picture? workerSprite;

    /// <summary>What must be bought before there is work for them; null if nothing.</summary>
    public BuildingItem? neededPart;

    /// <summary>Prices of the first worker, the second and so on; no more than these can be hired.</summary>
    public int[] hireCost = [];

    public UpgradeValues movementSpeed = null!, workSpeed = null!;

    /// <summary>Makes a worker of this kind. Set by the builder of the scene.</summary>
    public Template<CarWashWorker> workerPrefab = null!;

    public Template<Snore> sleepParticle = null!;

    public void SetConfigValues(int[] values) => hireCost = values;
}
