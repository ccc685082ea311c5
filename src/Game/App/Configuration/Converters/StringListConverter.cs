using System.Text.Json;
using Quenvar.Engine;

namespace PlovikStudio.RemoteConfigs;

/// <summary>Reads a list from the JSON text inside a string, and accepts nothing else.</summary>
public sealed class StringListConverter : JsonInTextConverter
{
    protected override void OnNoText(JsonTokenType kind, string value) =>
        throw new JsonException($"Not an string of array: {kind} {value}");
}
