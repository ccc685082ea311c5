namespace _Game.Scripts;

/// <summary>One kind of worker of the car wash: what hiring costs, and what he can do by now.</summary>
public sealed class WorkerContainer
{
    public string eventKey = "", workerKey = "", hireText = "", hireDescription = "";
    public Picture? workerSprite;

    /// <summary>Of the first, the second and so on; there are no more than that.</summary>
    public int[] hireCost = [];

    public UpgradeValues movementSpeed = null!, workSpeed = null!;

    /// <summary>Set by whoever builds the scene.</summary>
    public Template<CarWashWorker> workerPrefab = null!;

    public Template<Snore> sleepParticle = null!;

    public void SetConfigValues(int[] values) => hireCost = values;
}
