namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>A building that puts out a batch of items each time its production time has passed. Counts every frame while there is room.</summary>
public class Producer : Building
{
    protected const float FlightSeconds = 0.25f;

    public OutputStorage outputStorage = null!;

    /// <summary>Where new items come into being.</summary>
    public SceneObject resourcesSpawnPoint = null!;

    public float miningTimer;

    /// <summary>What the building makes, and how many at a time.</summary>
    public virtual ProduceItem ProduceItem => buildingItem.produceItem!;

    /// <summary>Whether there is room for another batch. What is still on its way to the storage needs room as well.</summary>
    public bool CanProduce => CurrentState != State.UnderConstruction && !outputStorage.IsFull && !outputStorage.isFullPotentially;

    protected bool IsOperated => !hasMandatoryWaitZone || !waitZone || IsMantadoryWaitZoneFilled;

    /// <summary>Produces for one frame.</summary>
    public virtual void Tick()
    {
        CurrentState = miningTimer == 0 ? State.Started : State.Working;
        miningTimer += Clock.Delta;
        if (miningTimer < persistData.produceDuration) return;
        miningTimer = 0;
        CurrentState = State.Finished;
        StartRoutine(GenerateResource(FlightSeconds, ProduceItem.amount));
    }

    public virtual IEnumerator GenerateResource(float duration, int amount) => GenerateResourceItem(duration, amount);

    /// <summary>Puts out a batch, one item after the other. A full storage ends it.</summary>
    /// <param name="seconds">Seconds that each item flies to the storage.</param>
    /// <param name="amount">Items in the whole batch.</param>
    /// <param name="resourceItem">What is made, if not the usual.</param>
    /// <param name="likeness">The likeness of what the items are made from.</param>
    public virtual IEnumerator GenerateResourceItem(
        float seconds, int amount, Template<ResourceItem>? resourceItem = null, PieceLikeness likeness = default)
    {
        for (int i = 0; i < amount && !outputStorage.IsFull; i++)
        {
            CurrentState = i < amount - 1 ? State.Finished : State.Working;
            var item = Spawn(resourceItem ?? ProduceItem.yieldResource!);
            item.Likeness = likeness;
            yield return outputStorage.AddItem(item, seconds);
        }
    }

    /// <summary>Hands the record's capacities to the storages.</summary>
    public virtual void UpdateData() =>
        outputStorage.SetFields(ProduceItem.yieldCurrency, persistData.outputCapacity, buildingItem.produceMethod);

    public override void OnBuildingLevelUpgrade(object? building) => UpdateData();

    protected ResourceItem Spawn(Template<ResourceItem> template)
    {
        var item = Pool.Take(template, resourcesSpawnPoint);
        item.Object.LocalPosition = default;
        item.Object.LocalScale = Vector3.One;
        return item;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        UpdateData();
    }

    protected override void OnFrame()
    {
        if (IsOperated && CanProduce) Tick();
    }
}
