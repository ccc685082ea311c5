/*
 * Looks up levels by id and then by property, and maps between two enums of which one is coarser,
 * so that not every value survives the way there and back.
 */
using System.Diagnostics.CodeAnalysis;

namespace PlovikStudio.RemoteConfigs;

/// <summary>Finds fetched levels, and translates between the names that the configuration and the game have for what they improve.</summary>
public static class Extensions
{
    public static bool TryGetPropertyLevels(
        this IdleRemoteItems? items, string? id, IdleRemotePropertyType propertyType,
        [NotNullWhen(true)] out OrderedDictionary<int, IdleRemoteItem>? levels)
    {
        // A null table or id ends the chain below before any lookup sets the result.
        levels = null;
        return items != null && id != null && items.TryGetValue(id, out var properties) && properties.TryGetValue(propertyType, out levels);
    }

    public static IdleRemotePropertyType ToPropertyType(this CharacterLevelUpgradeType upgradeType) => upgradeType switch
    {
        CharacterLevelUpgradeType.StackDuration => IdleRemotePropertyType.StackDuration,
        CharacterLevelUpgradeType.MovementSpeed => IdleRemotePropertyType.MovementSpeed,
        _ => IdleRemotePropertyType.Capacity,
    };

    /// <summary>
    /// Buy, Hire and each kind of capacity fall to CollectCapacity; InputCapacity, for example,
    /// comes back from ToPropertyType as Capacity.
    /// </summary>
    public static CharacterLevelUpgradeType ToCharacterLevelUpgradeType(this IdleRemotePropertyType propertyType) => propertyType switch
    {
        IdleRemotePropertyType.StackDuration => CharacterLevelUpgradeType.StackDuration,
        IdleRemotePropertyType.MovementSpeed => CharacterLevelUpgradeType.MovementSpeed,
        _ => CharacterLevelUpgradeType.CollectCapacity,
    };
}
