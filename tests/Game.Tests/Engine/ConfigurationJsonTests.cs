using System.Text.Json;
using ZandrelSDK.Core.Utilities.Converters;

namespace Quenvar.Tests;

public class ConfigurationJsonTests
{
    public enum Colour { Red, [JsonStringEnumMemberName("sky")] Blue, DarkGreen }

    public class Part
    {
        public int size;
        public string label = "own";
    }

    public class Sample
    {
        public int plainCount;
        public float ratio;
        public bool isOn;
        public int untouched = 7;
        public string text = "own";
        [JsonPropertyName("OddName")] public int odd;
        public Colour byText;
        public Colour byNumber;
        public DateTime zoned;
        public DateTime local;
        public Part Inline { get; set; } = new();
        [JsonConverter(typeof(DictionaryConverter))] public Part? packed;
        [JsonConverter(typeof(DictionaryConverter))] public OrderedDictionary<Colour, int[]>? map;
    }

    [Fact]
    public void Reads_everything_that_services_send()
    {
        var read = ConfigurationJson.Read<Sample>("""
            {
              "plain_count": "45", "ratio": "0.5", "is_on": "True", "untouched": null, "text": null, "nobody": { "knows": [1, null] },
              "OddName": 3, "odd_name": 4, "oddname": 5, "by_text": "sky", "by_number": "2",
              "zoned": "2024-05-01T09:30:00Z", "local": "2024-05-01T09:30:00",
              "inline": { "size": 1 }, "packed": "{\"size\": \"2\", \"label\": null}", "map": "{\"dark_green\": [1, 2], \"red\": []}"
            }
            """)!;

        Assert.Equal((45, 0.5f, true, 7, "own"), (read.plainCount, read.ratio, read.isOn, read.untouched, read.text));
        Assert.Equal((3, Colour.Blue, Colour.DarkGreen), (read.odd, read.byText, read.byNumber));
        Assert.Equal(new DateTime(2024, 5, 1, 9, 30, 0, DateTimeKind.Utc).ToLocalTime(), read.zoned);
        Assert.Equal((new DateTime(2024, 5, 1, 9, 30, 0), DateTimeKind.Local), (read.local, read.local.Kind));
        Assert.Equal((1, 2, "own"), (read.Inline.size, read.packed!.size, read.packed.label));
        Assert.Equal([Colour.DarkGreen, Colour.Red], read.map!.Keys);
        Assert.Equal([1, 2], read.map[Colour.DarkGreen]);
    }

    [Theory]
    [InlineData("""{ "plain_count": "45.5" }""")]
    [InlineData("""{ "is_on": "maybe" }""")]
    [InlineData("""{ "by_text": "Blue" }""")]
    [InlineData("""{ "packed": "{" }""")]
    public void One_wrong_value_fails_the_whole_read(string text) =>
        Assert.ThrowsAny<JsonException>(() => ConfigurationJson.Read<Sample>(text));
}
