using System.Globalization;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Quenvar.Engine;

/// <summary>
/// The JSON dialect of saved values: fields and settable properties under their names as declared, enums as numbers (as names where they are map
/// keys), maps in their order. Members keep what the constructor gave them if the text lacks them, makes them null against their type, or gives a
/// number beyond their limits.
/// </summary>
static class SaveJson
{
    public static JsonSerializerOptions Options { get; } = Create(isForPeople: false);

    /// <summary>The same dialect for files that people edit: spread over lines, comments allowed, nothing may be null that can't be.</summary>
    public static JsonSerializerOptions EditableOptions { get; } = Create(isForPeople: true);

    public static void Write<T>(Utf8JsonWriter writer, T value)
    {
        RecordKeyConverter.ForgetKeys();
        JsonSerializer.Serialize(writer, value, Options);
    }

    /// <summary>Writes each value as if it were alone, with its own numbers for keys that are records.</summary>
    public static void WriteList<T>(Utf8JsonWriter writer, IEnumerable<T> values)
    {
        JsonSerializer.Serialize(writer, Apart(), Options);

        IEnumerable<T> Apart()
        {
            foreach (var value in values)
            {
                RecordKeyConverter.ForgetKeys();
                yield return value;
            }
        }
    }

    public static T? Read<T>(ReadOnlySpan<byte> json)
    {
        RecordKeyConverter.ForgetKeys();
        return JsonSerializer.Deserialize<T>(json, Options);
    }

    /// <summary>The key type of a map type, or null when the type is no map.</summary>
    public static Type? FindMapKeyType(Type type)
    {
        foreach (var interfaceType in type.IsInterface ? [type, .. type.GetInterfaces()] : type.GetInterfaces())
        {
            if (interfaceType.IsGenericType && interfaceType.GetGenericTypeDefinition() == typeof(IDictionary<,>))
                return interfaceType.GetGenericArguments()[0];
        }
        return null;
    }

    static JsonSerializerOptions Create(bool isForPeople) => new()
    {
        IncludeFields = true,
        IgnoreReadOnlyFields = true,
        IgnoreReadOnlyProperties = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        ReadCommentHandling = isForPeople ? JsonCommentHandling.Skip : JsonCommentHandling.Disallow,
        AllowTrailingCommas = isForPeople,
        RespectNullableAnnotations = isForPeople,
        PropertyNamingPolicy = isForPeople ? JsonNamingPolicy.CamelCase : null,
        WriteIndented = isForPeople,
        Converters = { new SavedDateConverter(), new RecordKeyConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepOverNull, KeepWithinLimits } },
    };

    /// <summary>Ignores a null where the game counts on a value, as it would make the game fail at every start.</summary>
    static void KeepOverNull(JsonTypeInfo type)
    {
        var annotations = new NullabilityInfoContext();
        foreach (var member in type.Properties)
        {
            if (member.Set is not { } set || member.PropertyType.IsValueType) continue;
            var state = member.AttributeProvider switch
            {
                FieldInfo field => annotations.Create(field).WriteState,
                PropertyInfo property => annotations.Create(property).WriteState,
                _ => NullabilityState.Unknown,
            };
            if (state != NullabilityState.NotNull) continue;
            member.Set = (owner, value) =>
            {
                if (value is not null) set(owner, value);
            };
        }
    }

    /// <summary>Ignores a number with which nobody could play on.</summary>
    static void KeepWithinLimits(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            var limits = (member.AttributeProvider as MemberInfo)?.GetCustomAttribute<LimitsAttribute>();
            if (member.Set is not { } set || limits is null) continue;
            member.Set = (owner, value) =>
            {
                if (value is not IConvertible number || limits.Allow(number.ToDouble(CultureInfo.InvariantCulture))) set(owner, value);
            };
        }
    }

    /// <summary>
    /// Writes local times with their zone, so that a journey moves no cool-down.
    /// The first and last days of the calendar go without one: shifted by a zone they would leave it.
    /// </summary>
    sealed class SavedDateConverter : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var date = reader.GetDateTime();
            return date.Kind == DateTimeKind.Utc ? date.ToLocalTime() : date;
        }

        public override void Write(Utf8JsonWriter writer, DateTime date, JsonSerializerOptions options)
        {
            bool isAtTheEdge = date < DateTime.MinValue.AddDays(2) || date > DateTime.MaxValue.AddDays(-2);
            if (isAtTheEdge) writer.WriteStringValue(DateTime.SpecifyKind(date, DateTimeKind.Unspecified));
            else if (date.Kind == DateTimeKind.Utc) writer.WriteStringValue(date.ToLocalTime());
            else writer.WriteStringValue(DateTime.SpecifyKind(date, DateTimeKind.Local));
        }
    }
}
