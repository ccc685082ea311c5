namespace ZandrelSDK;

/// <summary>Collects what belongs to an event. Values keep the order in which their keys came first.</summary>
public sealed class Params
{
    /// <summary>All values as JSON; made by <see cref="ToJson"/>.</summary>
    public string values = "";

    public string customData = "";

    IReadOnlyDictionary<string, object?> _map = new OrderedDictionary<string, object?>();

    public static Params New() => new();

    /// <summary>Wraps a map of somebody else, whose later changes count.</summary>
    public static Params New(IReadOnlyDictionary<string, object?>? map) => map is { Count: > 0 } ? new() { _map = map } : new();

    public Params Set(string key, string value) => Put(key, value);

    public Params Set(string key, int value) => Put(key, value);

    public Params Set(string key, long value) => Put(key, value);

    public Params Set(string key, float value) => Put(key, value);

    public Params Set(string key, double value) => Put(key, value);

    public Params Set(string key, bool value) => Put(key, value);

    public Params Set(string data)
    {
        customData = data;
        return this;
    }

    public string ToJson()
    {
        values = CompactJson.Write(_map);
        return ServerJson.Write(this);
    }

    Params Put(string key, object value)
    {
        if (_map is IDictionary<string, object?> { IsReadOnly: false } map) map[key] = value;
        else _map = new OrderedDictionary<string, object?>(_map) { [key] = value };
        return this;
    }
}
