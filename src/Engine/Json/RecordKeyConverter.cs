using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quenvar.Engine;

/// <summary>
/// Maps whose keys are records become lists of pairs. A record that is a key in several maps of one saved value is written once
/// and is one object again after reading, because such keys are compared by identity.
/// </summary>
sealed class RecordKeyConverter : JsonConverterFactory
{
    /// <summary>All keys of the present value by their numbers, which count from 0 unless the file is damaged.</summary>
    static readonly Dictionary<int, object> KnownKeys = [];

    /// <summary>Forgets all keys, as a new saved value begins.</summary>
    public static void ForgetKeys() => KnownKeys.Clear();

    public override bool CanConvert(Type type) =>
        SaveJson.FindMapKeyType(type) is { } key && !key.IsPrimitive && !key.IsEnum && !key.Namespace!.StartsWith("System", StringComparison.Ordinal);

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options)
    {
        var map = type.GetInterfaces().Append(type)
            .First(interfaceType => interfaceType.IsGenericType && interfaceType.GetGenericTypeDefinition() == typeof(IDictionary<,>));
        return (JsonConverter)Activator.CreateInstance(typeof(MapConverter<,,>).MakeGenericType([type, .. map.GetGenericArguments()]))!;
    }

    sealed class MapConverter<TMap, TKey, TValue> : JsonConverter<TMap>
        where TMap : IDictionary<TKey, TValue>
        where TKey : notnull
    {
        public override TMap Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var map = Activator.CreateInstance<TMap>();
            foreach (var pair in JsonSerializer.Deserialize<List<Pair<TKey, TValue>?>>(ref reader, options)!)
                map.Add((pair ?? throw new JsonException("A pair is empty.")).FindKey(), pair.Value);
            return map;
        }

        /// <summary>Writes all pairs in one call: each call of the serializer needs memory of its own.</summary>
        public override void Write(Utf8JsonWriter writer, TMap map, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, PairsOf(map), options);

        static IEnumerable<Pair<TKey, TValue>> PairsOf(TMap map)
        {
            // One pair serves for all: each is written before the next is asked for.
            var pair = new Pair<TKey, TValue>();
            foreach (var (key, value) in map)
            {
                pair.Set(key, value);
                yield return pair;
            }
        }
    }

    /// <summary>A key with its value; later pairs of the same key give only its number.</summary>
    sealed class Pair<TKey, TValue>
        where TKey : notnull
    {
        TKey? _key;

        public int Number { get; set; }

        [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
        public TKey? Key
        {
            get => _key;
            set
            {
                _key = value;
                if (value is not null) KnownKeys[Number] = value;
            }
        }

        public TValue Value { get; set; } = default!;

        public void Set(TKey key, TValue value)
        {
            _key = default;
            Value = value;
            for (Number = 0; Number < KnownKeys.Count; Number++)
                if (ReferenceEquals(KnownKeys[Number], key)) return;
            Key = key;
        }

        public TKey FindKey() => _key ?? (TKey)KnownKeys.GetValueOrDefault(Number)!;
    }
}
