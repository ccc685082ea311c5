/*
 * Keeps the counts of hired workers and the levels of characters in the wallet's state, and takes
 * the money for both. A hire runs from BuyWorker through GetNewCharacter, which raises the counts,
 * tells the listeners and asks for a save; an upgrade goes through UpgradeCharacterLevel in much
 * the same way. Match makes or links the records when the wallet loads, so the wallet must exist
 * before the methods here are called.
 */
using PlovikStudio.ArcadeIdleSystem.Data;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.UI;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Configs;

// Hires and upgrades of characters.
public sealed partial class IdleInventory
{
    /// <summary>A kind was hired.</summary>
    public static event Action<CharacterItem>? onCharacterUnlock;

    public static event Action<CharacterItem>? onCharacterLevelUpgrade;

    public static int WorkerCount => Instance.state.BoughtWorkersCount;

    /// <summary>What a kind can do by now.</summary>
    public static CharacterPersistData GetCharacterData(CharacterItem characterItem)
    {
        if (Instance.state.characters.TryGetValue(characterItem.id, out var data)) return data;
        // This record is not stored in the state; it serves kinds for which Match made none.
        return new(characterItem);
    }

    public static WorkerShopItem? GetCharacterShopItem(CharacterItem characterItem) => Instance.idleReferences.GetWorkerShopItem(characterItem);

    /// <summary>Hires the kind that a row shows, at the row's price.</summary>
    public static bool BuyWorker(IdleViewItem viewItem, bool isFree)
    {
        if (!isFree && !CanBuy(viewItem.price)) return false;
        GetNewCharacter(viewItem.IdleItem);
        // The price is taken last, so listeners told of the hire still see the old balance.
        if (!isFree) SpendMoney(viewItem.price);
        return true;
    }

    /// <summary>Records one hire and announces it.</summary>
    public static void GetNewCharacter(CharacterItem characterItem)
    {
        var state = Instance.state;
        if (!state.characterShopItems.TryGetValue(characterItem.id, out var record))
            state.characterShopItems[characterItem.id] = record = new() { Data = GetCharacterData(characterItem) };
        // Both counters rise together because Match rebuilds the total from the counts of the
        // kinds: 2 and 3 give 5.
        record.count++;
        state.BoughtWorkersCount++;
        Instance.idleReferences.SetWorkerShopItemBoughtCount(characterItem, record.count);
        OnCharacterBuy(characterItem);
        Instance.SaveData();
    }

    /// <summary>Improves all characters of a kind. False if that can't be paid or there is no further level.</summary>
    public static bool UpgradeCharacterLevel(CharacterItem? characterItem, int price, CharacterLevelUpgradeType type, bool isFree)
    {
        // UpgradeLevel stands last because it changes the record: it must not run for a null kind
        // or a price that can't be paid, and when it returns false no money is taken.
        if (characterItem is null || (!isFree && !CanBuy(price)) || !GetCharacterData(characterItem).UpgradeLevel(type)) return false;
        if (!isFree) SpendMoney(price);
        OnCharacterLevelUpgrade(characterItem);
        Instance.SaveData();
        return true;
    }

    public static void OnCharacterBuy(CharacterItem characterItem)
    {
        Instance.events.onCharacterBuy.Raise(characterItem);
        onCharacterUnlock.Raise(characterItem);
    }

    public static void OnCharacterLevelUpgrade(CharacterItem characterItem)
    {
        onCharacterLevelUpgrade.Raise(characterItem);
        Instance.events.onCharacterLevelUpgrade.Raise(characterItem);
    }
}
