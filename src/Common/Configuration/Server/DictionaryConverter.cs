using System.Text.Json;

namespace ZandrelSDK.Core.Utilities.Converters;

/// <summary>Reads a map or record from the JSON text inside a string; anything else leaves the member empty.</summary>
public sealed class DictionaryConverter : JsonInTextConverter
{
    protected override void OnNoText(JsonTokenType kind, string value) { }
}
