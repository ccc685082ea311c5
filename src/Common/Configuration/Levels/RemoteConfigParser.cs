using System.Globalization;
using System.Text.RegularExpressions;

namespace PlovikStudio.RemoteConfigs.Parser;

/// <summary>
/// Collects level tables from fetched keys such as building_washing_machine_1_buy: prefix, id, property.
/// Their values name levels lvl_1, lvl_2 and so on. A broken value costs its own levels only.
/// Called by start-up for each record that it puts in force.
/// </summary>
public abstract class RemoteConfigParser<T> where T : RemoteConfigParser<T>, new()
{
    const char Delimiter = '_';
    const string LevelPrefix = "lvl_";

    public static T Instance { get; } = new();

    protected abstract string Prefix { get; }

    /// <summary>Finds the id of a building or character within a fetched key.</summary>
    protected abstract Regex RegexId { get; }

    public IdleRemoteItems Create(IReadOnlyDictionary<string, string> fetched)
    {
        var items = new IdleRemoteItems();
        foreach (var id in ParseIdList(fetched))
        foreach (var propertyType in Enum.GetValues<IdleRemotePropertyType>())
        {
            var key = string.Join(Delimiter, Prefix, id, EnumText<IdleRemotePropertyType>.Of(propertyType));
            if (!fetched.TryGetValue(key, out var value) || CreateProperty(propertyType, value) is not { } property) continue;
            if (!items.TryAdd(id, property))
                items[id].TryAdd(propertyType, property);
        }
        return items;
    }

    public string? ParseId(string key) => RegexId.Match(key) is { Success: true } match ? match.Value : null;

    public HashSet<string> ParseIdList(IReadOnlyDictionary<string, string> fetched) => [.. fetched.Keys.Select(ParseId).OfType<string>()];

    /// <summary>The levels in one fetched value; null when it lists no levels, empty when it can't be read.</summary>
    public IdleRemotePropertyDictionary? CreateProperty(IdleRemotePropertyType propertyType, string value)
    {
        try
        {
            var named = ConfigurationJson.Read<OrderedDictionary<string, IdleRemoteItem>>(value);
            if (named is not { Count: > 0 }) return null;
            var levels = new OrderedDictionary<int, IdleRemoteItem>();
            foreach (var (name, item) in named)
            {
                var number = name.Replace(LevelPrefix, "");
                if (int.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out var level) && level != -1)
                    levels.TryAdd(level, item);
            }
            return new() { [propertyType] = levels };
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Reading levels of {Prefix} {propertyType}");
            return [];
        }
    }
}
