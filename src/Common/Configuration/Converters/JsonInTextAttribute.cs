using DictionaryConverter = ZandrelSDK.Core.Utilities.Converters.DictionaryConverter;
using StringListConverter = PlovikStudio.RemoteConfigs.StringListConverter;

namespace Quenvar.Common;

/// <summary>
/// Marks a value that arrives as JSON text inside a string.
/// Where something else arrives, a map or record stays empty, and a list fails the whole read.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class JsonInTextAttribute : JsonConverterAttribute
{
    public override JsonConverter CreateConverter(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? new StringListConverter() : new DictionaryConverter();
}
