using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Quenvar.Sdk;

/// <summary>Records as the server knows them: public fields alone, those of base classes first, in the order in which they are declared.</summary>
static class ServerJson
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { TakeFields } },
    };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, value!.GetType(), Options);

    /// <summary>Reads a record. What is missing or null keeps what the constructor gave it.</summary>
    public static T Read<T>(string text) => ConfigurationJson.Read<T>(text, Options) ?? throw new JsonException("There is nothing in it.");

    static void TakeFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;
        var fields = type.Properties.Where(member => member.AttributeProvider is FieldInfo)
            .OrderBy(member => CountBaseTypes((FieldInfo)member.AttributeProvider!))
            .ThenBy(member => ((FieldInfo)member.AttributeProvider!).MetadataToken).ToList();
        type.Properties.Clear();
        foreach (var field in fields) type.Properties.Add(field);
    }

    static int CountBaseTypes(FieldInfo field)
    {
        int depth = 0;
        for (var type = field.DeclaringType; type is not null; type = type.BaseType) depth++;
        return depth;
    }
}
