namespace _Game.Scripts;

/// <summary>How couches are cleaned and paid.</summary>
public class CouchCleaningConfigs
{
    /// <summary>Share of a couch that may stay without foam.</summary>
    [Limits(0, 0.9)] public float couchFoamingCompleteness = 0.05f;

    /// <summary>Share of a couch that may stay dry.</summary>
    [Limits(0, 0.9)] public float couchWateringCompleteness = 0.05f;

    /// <summary>Factor on the player's speed while the foam machine works.</summary>
    [Limits(0.1, 10)] public float couchFoamingSlow = 0.24f;

    /// <summary>Factor on the player's speed while the water machine works.</summary>
    [Limits(0.1, 10)] public float couchWateringSlow = 0.3f;

    /// <summary>Notes for each kind of couch.</summary>
    [Limits(0, 500)]
    public OrderedDictionary<string, int> givenMoneyOnCleaning = new() { ["single_couch"] = 10, ["double_couch"] = 20, ["triple_couch"] = 30 };
}
