using System.Text.Json;

namespace ZandrelSDK.Core.Utilities.Converters;

/// <summary>Reads a list from the JSON text inside a string. Anything else is an error.</summary>
public class StringListConverter : JsonInTextConverter
{
    protected override void OnNoText(JsonTokenType kind, string value) => throw new JsonException($"Not an string of array: {kind} {value}");
}
