namespace PlovikStudio.RemoteConfigs;

/// <summary>The level tables of all buildings or characters, by id.</summary>
public class IdleRemoteItems : OrderedDictionary<string, IdleRemotePropertyDictionary>;

/// <summary>The level tables of one building or character.</summary>
public class IdleRemotePropertyDictionary : OrderedDictionary<IdleRemotePropertyType, OrderedDictionary<int, IdleRemoteItem>>
{
    /// <summary>Takes over the levels that the other table holds for this property.</summary>
    public void TryAdd(IdleRemotePropertyType propertyType, IdleRemotePropertyDictionary other)
    {
        TryAdd(propertyType, new OrderedDictionary<int, IdleRemoteItem>());
        foreach (var levels in other.Values)
            this[propertyType] = levels;
    }
}
