namespace _Game.Scripts;

/// <summary>
/// What a customer brings and takes away again. The customer's brain makes it ready, as often as the customer comes, and then lets it fill itself.
/// </summary>
public class CustomerStacker : IdleStack
{
    /// <summary>Most pieces that a customer brings, whatever the configuration says.</summary>
    const int MaxPieces = 100;

    /// <summary>The customer comes with full hands.</summary>
    public bool collectOnSpawn = true;

    /// <summary>The kind of piece that the customer brings.</summary>
    public Template<ResourceItem>? spawnItem;

    /// <summary>The number of pieces that the customer brings was set once and for all.</summary>
    public bool isStartingItemCountStatic;

    /// <summary>The number of pieces that the customer brings lies between the bounds; the upper one is left out.</summary>
    public bool isRandomCapacity;
    public int minCapacity = 8, maxCapacity = 15;

    /// <summary>The customer has had full hands since he came.</summary>
    public bool HasFulled { get; set; }

    /// <summary>How many pieces the customer brings.</summary>
    protected int SpawnedItemCount { get; set => field = Math.Min(value, MaxPieces); }

    public override void InitFields(int? initialMinCapacity = null, int? initialMaxCapacity = null)
    {
        if (isRandomCapacity)
        {
            minCapacity = initialMinCapacity ?? minCapacity;
            maxCapacity = initialMaxCapacity ?? maxCapacity;
            if (minCapacity > maxCapacity) (minCapacity, maxCapacity) = (maxCapacity, minCapacity);
            int drawn = minCapacity == maxCapacity ? minCapacity : GameRandom.Int(minCapacity, maxCapacity);
            if (!isStartingItemCountStatic) SpawnedItemCount = drawn;
        }
        base.InitFields(initialMinCapacity, initialMaxCapacity);
    }

    public override void SetCharacterItems()
    {
        characterItem = character!.characterItem;
        character.LoadData();
        StackDuration = BaseItemSeconds;
        if (!isRandomCapacity && !isStartingItemCountStatic) SpawnedItemCount = character.PersistData.collectCapacity;
        collectCapacity = isRandomCapacity || collectOnSpawn ? SpawnedItemCount : character.PersistData.collectCapacity;
    }

    /// <summary>Lets the customer that shows how shoes are washed bring two, as always.</summary>
    public void SetShoeTutorialStats()
    {
        isStartingItemCountStatic = true;
        SpawnedItemCount = 2;
        Clear();
        InitFields();
        CollectInStart();
    }

    public override void Clear()
    {
        HasFulled = false;
        base.Clear();
    }

    public void CollectInStart()
    {
        if (!collectOnSpawn || spawnItem is null) return;
        CurrentStackState = StackStates.Idle;
        for (int i = 0; i < SpawnedItemCount; i++)
        {
            var item = Pool.Take(spawnItem, rootTransform);
            if (CanAccept(item)) AddOneItem(item, isAnimated: false, beyondCapacity: false);
            else Pool.Return(item);
        }
    }

    /// <summary>Does nothing: a customer's money is his own and not the wallet's.</summary>
    protected override void CreditMoney(ResourceItem item) { }
}
