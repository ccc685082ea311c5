namespace PlovikStudio.ArcadeIdleSystem.Data;

/// <summary>Level lists by the name of what they improve.</summary>
public sealed class CharacterLevelUpgradesWrapper : Dictionary<string, CharacterLevelUpgrade>
{
    public CharacterLevelUpgradesWrapper() { }

    /// <summary>Copies the other's levels to lists of its own.</summary>
    public CharacterLevelUpgradesWrapper(CharacterLevelUpgradesWrapper other)
    {
        foreach (var (type, list) in other) Add(type, new(list));
    }
}

/// <summary>What all characters of a kind can do by now.</summary>
public sealed class CharacterPersistData
{
    public string id = "";
    [Limits(1, 1000)] public int collectCapacity;
    [Limits(0.5, 20)] public float movementSpeed;
    [Limits(0.01, 600)] public float stackDuration;
    public CharacterLevelUpgradesWrapper upgrades = [];

    /// <summary>The definition of the kind; set again after loading.</summary>
    [JsonIgnore] public CharacterItem IdleItem = null!;

    public CharacterPersistData() { }

    public CharacterPersistData(CharacterItem characterItem)
    {
        id = characterItem.id;
        Link(characterItem);
    }

    /// <summary>Connects the record with its definition and takes over what it lacks.</summary>
    public void Link(CharacterItem characterItem)
    {
        IdleItem = characterItem;
        if (collectCapacity == 0) collectCapacity = characterItem.collectCapacity;
        if (movementSpeed == 0) movementSpeed = characterItem.movementSpeed;
        if (stackDuration == 0) stackDuration = characterItem.stackDuration;
        foreach (var (type, defined) in characterItem.upgradeDict)
        {
            if (upgrades.TryAdd(type.ToString(), new(defined))) continue;
            var own = upgrades[type.ToString()].upgrades;
            for (int i = 0; i < defined.upgrades.Count; i++)
            {
                if (i == own.Count) own.Add(defined.upgrades[i]);
                else own[i].cost.currency = defined.upgrades[i].cost.currency;
            }
        }
    }

    /// <summary>Changes and extends the levels of one property. A level that leaves a gap before it is skipped.</summary>
    public void TakeRemoteLevels(CharacterLevelUpgradeType type, OrderedDictionary<int, IdleRemoteItem> levels)
    {
        var currency = IdleItem.cost.currency;
        if (upgrades.TryAdd(type.ToString(), new(levels, currency))) return;
        var own = upgrades[type.ToString()].upgrades;
        foreach (var (level, remote) in levels)
        {
            int index = level - 1;
            if (index == own.Count) own.Add(new(remote, currency));
            else if (index >= 0 && index < own.Count) own[index].TakeValuesFrom(remote, currency);
        }
    }

    /// <summary>Improves one property by a level. False when there is no such level; the count goes up all the same.</summary>
    public bool UpgradeLevel(CharacterLevelUpgradeType type)
    {
        if (!upgrades.TryGetValue(type.ToString(), out var list)) return false;
        list.currentLevel++;
        if (list.CurrentUpgrade is not { } upgrade) return false;
        if (upgrade.value <= 0) return true; // a level without a value leaves everything as it is
        if (type == CharacterLevelUpgradeType.StackDuration) stackDuration = upgrade.value;
        if (type == CharacterLevelUpgradeType.MovementSpeed) movementSpeed = upgrade.value;
        if (type == CharacterLevelUpgradeType.CollectCapacity) collectCapacity = (int)upgrade.value;
        return true;
    }

    public override string ToString() => $"id {id}, upgrades {upgrades.Count}";
}

/// <summary>How many of a kind are hired.</summary>
public sealed class CharacterPersistCountData
{
    [Limits(0, SavedCount.Max)] public int count;

    /// <summary>The wallet's record of the kind; set again after loading.</summary>
    public CharacterPersistData? Data;

    public CharacterPersistCountData() { }

    public CharacterPersistCountData(int count, CharacterItem characterItem)
    {
        this.count = count;
        Data = new(characterItem);
    }
}
