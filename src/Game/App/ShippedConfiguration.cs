using System.Text.Json;

namespace Quenvar.Game;

/// <summary>
/// The configuration that ships with the game, configuration.json. It is both what start-up begins with
/// and what the simulated remote service answers. The file is ordinary JSON; read here, every value becomes a text, lists and records JSON text,
/// because that is all a remote service knows. Prices of buildings, the offers of the shop and all about clothes come from their tables.
/// </summary>
public static class ShippedConfiguration
{
    /// <summary>Every key of the configuration with its text.</summary>
    public static readonly OrderedDictionary<string, string> Values = ReadFile();

    /// <summary>The whole configuration as one JSON text.</summary>
    public static readonly string Text = ConfigurationJson.Write(Values);

    /// <summary>
    /// Reads the configuration on a worker thread and drops it. Finding out how takes a third of a second; after that the splash reads it at once.
    /// </summary>
    public static Task WarmUpReading() => Task.Run(() => ConfigurationJson.Read<LaundryRemoteConfig>(Text));

    static OrderedDictionary<string, string> ReadFile()
    {
        using var file = typeof(Currencies).Assembly.GetManifestResourceStream("configuration.json")!;
        using var document = JsonDocument.Parse(file);
        var values = new OrderedDictionary<string, string>();
        foreach (var member in document.RootElement.EnumerateObject()) values.Add(member.Name, member.Value.ToString());
        foreach (var building in Buildings.All.Where(building => building.cost.amount > 0))
            values.Add($"building_{building.id}_buy", $$"""{ "lvl_1": { "cost": {{building.cost.amount}}, "cost_type": "money" } }""");
        values.Add("shop_offers", ConfigurationJson.Write(Products.Offers.ToDictionary(offer => offer.Key, offer => offer.RemoteItem)));
        values.Add("wardrobe_item_costs", ConfigurationJson.Write(WardrobeTable.Costs()));
        values.Add("wardrobe_item_properties", ConfigurationJson.Write(WardrobeTable.Properties()));
        return values;
    }
}
