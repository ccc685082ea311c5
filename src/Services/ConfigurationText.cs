using System.Text.Json;

namespace Quenvar.Services;

/// <summary>A configuration as it is written: one object with a value for each key.</summary>
static class ConfigurationText
{
    /// <summary>The values of a configuration as texts; a null says nothing.</summary>
    public static OrderedDictionary<string, string> Read(string json)
    {
        using var text = JsonDocument.Parse(json);
        var values = new OrderedDictionary<string, string>();
        foreach (var entry in text.RootElement.EnumerateObject())
            if (entry.Value.ValueKind != JsonValueKind.Null) values[entry.Name] = entry.Value.ToString();
        return values;
    }
}
