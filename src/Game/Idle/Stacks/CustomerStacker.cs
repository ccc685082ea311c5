using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// What a customer brings and takes away again. The customer's brain makes it ready, as often as the customer comes, and then lets it
/// fill itself.
/// </summary>
public class CustomerStacker : IdleStack
{
    /// <summary>Comes with its hands full.</summary>
    public bool collectOnSpawn = true;

    /// <summary>What it brings.</summary>
    public Template<ResourceItem>? spawnItem;

    /// <summary>The number it brings was set once and for all.</summary>
    public bool isStartingItemCountStatic;

    /// <summary>The number it brings lies between the bounds; the upper one is left out.</summary>
    public bool isRandomCapacity;
    public int minCapacity = 8, maxCapacity = 15;

    int _spawnedItemCount;

    public override void InitFields(int? initialMinCapacity = null, int? initialMaxCapacity = null)
    {
        if (isRandomCapacity)
        {
            minCapacity = initialMinCapacity ?? minCapacity;
            maxCapacity = initialMaxCapacity ?? maxCapacity;
            if (minCapacity > maxCapacity) (minCapacity, maxCapacity) = (maxCapacity, minCapacity);
            int drawn = minCapacity == maxCapacity ? minCapacity : Rng.Int(minCapacity, maxCapacity);
            if (!isStartingItemCountStatic) _spawnedItemCount = drawn;
        }
        base.InitFields(initialMinCapacity, initialMaxCapacity);
    }

    public override void SetCharacterItems()
    {
        characterItem = character!.characterItem;
        character.LoadData();
        StackDuration = BaseDuration;
        if (!isRandomCapacity && !isStartingItemCountStatic) _spawnedItemCount = character.PersistData.collectCapacity;
        collectCapacity = isRandomCapacity || collectOnSpawn ? _spawnedItemCount : character.PersistData.collectCapacity;
        if (character.aiBrainType == AIBrainType.ShoeSelfCustomer) collectCapacity *= collectibleCurrencies[0].capacity;
        if (character.aiBrainType == AIBrainType.CarpetCustomer)
            collectCapacity = _spawnedItemCount = GameManager.configs.carpetCustomerStackCapacity;
    }

    /// <summary>The customer that shows how shoes are washed always brings two.</summary>
    public void SetShoeTutorialStats()
    {
        isStartingItemCountStatic = true;
        _spawnedItemCount = collectCapacity = 2;
    }

    public void CollectInStart()
    {
        if (!collectOnSpawn || spawnItem is null) return;
        CurrentStackState = StackStates.Idle;
        for (int i = 0; i < _spawnedItemCount; i++)
        {
            var item = Pool.Take(spawnItem, rootTransform);
            if (CanAccept(item)) AddOneItem(item, false, false);
            else Pool.Return(item);
        }
    }

    /// <summary>Clean pieces are paid for one by one.</summary>
    protected override void OnItemLanded()
    {
        if (character!.CharacterBrain is LaundryCustomerBrain customer) customer.DoPayment();
    }

    /// <summary>A customer's money is its own.</summary>
    protected override void CountMoney(ResourceItem item) { }
}
