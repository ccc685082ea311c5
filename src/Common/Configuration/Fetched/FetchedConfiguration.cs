using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;

namespace Quenvar.Common;

/// <summary>
/// Lays what a server says over what ships with the game: records and tables part by part, at any depth, lists as a whole. What can't be read, and
/// what no game can live with, stays as it ships, each value alone, and a warning names it. Attributes at the fields say what that is.
/// </summary>
public static class FetchedConfiguration
{
    /// <summary>What holds for a key from now on; null if nothing does. A key that nobody knows can hold anything.</summary>
    /// <param name="key">The key that the server names.</param>
    /// <param name="shipped">What ships under the key, if anything does.</param>
    /// <param name="fetched">What the server says: records, tables and lists as JSON.</param>
    public static string? Lay(string key, string? shipped, string fetched)
    {
        bool hasLevels = key.StartsWith("building_") || key.StartsWith("character_");
        object record = hasLevels ? new LevelTables() : new LaundryRemoteConfig();
        var fields = InfoOf(record.GetType()).Properties;
        if (fields.FirstOrDefault(field => hasLevels ? key.EndsWith($"_{field.Name}") : field.Name == key) is not { } field) return fetched;

        string? laid = shipped;
        Try(key, () =>
        {
            if (hasLevels) (shipped, fetched) = (WithPlainLevels(shipped ?? "{}"), WithPlainLevels(fetched));
            if (shipped is not null) field.Set!(record, ReadAlone(record, field, ConfigurationJson.Write(shipped)));
            bool isLaid = fetched.TrimStart().StartsWith('{') && IsLaid(field);
            LayField(record, field, JsonElement.Parse(isLaid ? fetched : ConfigurationJson.Write(fetched)), LimitsAttribute.Usual, key);
            laid = isLaid ? ConfigurationJson.Write(field.Get!(record)) : fetched;
        });
        return laid;
    }

    static void LayField(object record, JsonPropertyInfo field, JsonElement fetched, LimitsAttribute limits, string path)
    {
        limits = Find<LimitsAttribute>(field) ?? limits;
        object? value = fetched.ValueKind == JsonValueKind.Object && IsLaid(field)
            ? LayParts(field.Get!(record) ?? Activator.CreateInstance(field.PropertyType)!, fetched, limits, path)
            : Check(ReadAlone(record, field, fetched.GetRawText()), limits);
        if (value is ICollection { Count: 0 } && Find<NeverEmptyAttribute>(field) is not null) throw new JsonException("It is empty.");
        field.Set!(record, value);
    }

    /// <summary>Lays fetched fields over those of a record, or fetched rows over those of a table. A null says nothing.</summary>
    static object LayParts(object whole, JsonElement fetched, LimitsAttribute limits, string path)
    {
        foreach (var part in fetched.EnumerateObject())
        {
            if (part.Value.ValueKind == JsonValueKind.Null) continue;
            string partPath = $"{path}.{part.Name}";
            Try(partPath, () =>
            {
                if (whole is IDictionary table) LayRow(table, part, limits, partPath);
                else if (InfoOf(whole.GetType()).Properties.FirstOrDefault(field => field.Name == part.Name) is { } field)
                    LayField(whole, field, part.Value, limits, partPath);
            });
        }
        return whole;
    }

    static void LayRow(IDictionary table, JsonProperty fetched, LimitsAttribute limits, string path)
    {
        var info = InfoOf(table.GetType());
        object key = ReadKey(info.KeyType!, fetched.Name);
        var type = info.ElementType!;
        table[key] = fetched.Value.ValueKind == JsonValueKind.Object && IsTable(type)
            ? LayParts(table[key] ?? Activator.CreateInstance(type)!, fetched.Value, limits, path)
            : Check(ConfigurationJson.Read(fetched.Value.GetRawText(), type), limits);
    }

    /// <summary>Hands a value back if the game can live with it and all that it holds.</summary>
    static object Check(object? value, LimitsAttribute limits)
    {
        switch (value)
        {
            case null:
                throw new JsonException("There is nothing in it.");
            case string or bool or Enum or DateTime:
                break;
            case IConvertible number:
                double amount = number.ToDouble(CultureInfo.InvariantCulture);
                if (!limits.Allow(amount))
                    throw new JsonException(string.Create(CultureInfo.InvariantCulture, $"{amount} isn't from {limits.Min} to {limits.Max}."));
                break;
            case IDictionary table:
                foreach (object? row in table.Values) Check(row, limits);
                break;
            case IEnumerable list:
                foreach (object? item in list) Check(item, limits);
                break;
            default:
                foreach (var field in InfoOf(value.GetType()).Properties)
                    if (field.Get?.Invoke(value) is { } part) Check(part, Find<LimitsAttribute>(field) ?? limits);
                break;
        }
        return value;
    }

    /// <summary>Reads a value as its record would, with the field's own way of reading. An enumeration must have the member.</summary>
    static object? ReadAlone(object record, JsonPropertyInfo field, string json) => field.PropertyType.IsEnum
        ? ConfigurationJson.Read(json, field.PropertyType)
        : field.Get!(ConfigurationJson.Read($$"""{ "{{field.Name}}": {{json}} }""", record.GetType())!);

    static object ReadKey(Type type, string name)
    {
        var table = typeof(Dictionary<,>).MakeGenericType(type, typeof(int));
        return ((IDictionary)ConfigurationJson.Read($"{{ {ConfigurationJson.Write(name)}: 0 }}", table)!).Keys.Cast<object>().Single();
    }

    static void Try(string path, Action lay)
    {
        try
        {
            lay();
        }
        catch (Exception failure)
        {
            Log.Warning($"What was fetched for {path} can't be used, so it stays as it ships: {failure.Message}");
        }
    }

    /// <summary>Levels may be called lvl_1 or 1. Of two with one number the first counts.</summary>
    static string WithPlainLevels(string levels)
    {
        var plain = new JsonObject();
        foreach (var level in JsonElement.Parse(levels).EnumerateObject())
            plain.TryAdd(level.Name.Replace("lvl_", ""), JsonNode.Parse(level.Value.GetRawText()));
        return plain.ToJsonString();
    }

    /// <summary>Whether an object in a field changes the shipped one, rather than taking its place.</summary>
    static bool IsLaid(JsonPropertyInfo field) => IsTable(field.PropertyType) && Find<ReplacedWholeAttribute>(field) is null;

    static bool IsTable(Type type) => InfoOf(type).Kind is JsonTypeInfoKind.Object or JsonTypeInfoKind.Dictionary;

    static JsonTypeInfo InfoOf(Type type) => ConfigurationJson.Options.GetTypeInfo(type);

    static T? Find<T>(JsonPropertyInfo field) where T : Attribute => (field.AttributeProvider as MemberInfo)?.GetCustomAttribute<T>();
}
