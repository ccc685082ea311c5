/*
 * Turns dates into JSON text and back through one fixed pattern, so Read accepts what Write
 * produces.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace PlovikStudio.RemoteConfigs;

/// <summary>Reads dates as people write them in the remote service: 27-04-2023 18:00, local time.</summary>
public sealed class DateConverter : JsonConverter<DateTime>
{
    /// <summary>
    /// Day first, each part padded: 03-04-2023 08:05 is 3 April, and 3-4-2023 fails.
    /// </summary>
    const string Format = "dd-MM-yyyy HH:mm";

    public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        DateTime.TryParseExact(reader.GetString(), Format, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var date)
            ? date
            : throw new JsonException($"'{reader.GetString()}' is no date like {Format}.");

    /// <summary>
    /// Drops seconds and converts no time zone: 18:00 UTC is written as 18:00 and read back as
    /// 18:00 local.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.ToString(Format, CultureInfo.InvariantCulture));
}
