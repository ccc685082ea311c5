/*
 * Reads small JSON texts into a sample object and checks how names, loose value types and gaps are
 * treated. Every test goes through Read, and the initial values of Sample and Part show whether a
 * member was left alone. Members are found by their names in snake case unless an attribute names
 * them otherwise.
 */
using System.Text.Json;
using ZandrelSDK.Core.Utilities.Converters;

namespace Quenvar.Tests;

public class ConfigurationJsonTests
{
    /// <summary>
    /// Blue goes by "sky" alone, DarkGreen by "dark_green", and the number 2 in a text also means
    /// DarkGreen.
    /// </summary>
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
        /// <summary>
        /// The converter lets a value come as a text that itself holds JSON, for a record as well
        /// as for a dictionary.
        /// </summary>
        [JsonConverter(typeof(DictionaryConverter))] public Part? packed;
        [JsonConverter(typeof(DictionaryConverter))] public OrderedDictionary<Colour, int[]>? map;
    }

    [Fact]
    public void Values_that_come_as_text_are_read()
    {
        var read = Read("""{ "plain_count": "45", "ratio": "0.5", "is_on": "True", "by_text": "sky", "by_number": "2" }""");
        Assert.Equal((45, 0.5f, true, Colour.Blue, Colour.DarkGreen), (read.plainCount, read.ratio, read.isOn, read.byText, read.byNumber));
    }

    [Fact]
    public void What_is_missing_empty_or_unknown_changes_nothing()
    {
        var read = Read("""{ "untouched": null, "text": null, "nobody": { "knows": [1, null] } }""");
        Assert.Equal((7, "own"), (read.untouched, read.text));
    }

    [Fact]
    public void A_value_with_a_name_of_its_own_hears_to_no_other() =>
        Assert.Equal(3, Read("""{ "OddName": 3, "odd_name": 4, "oddname": 5 }""").odd);

    [Fact]
    public void Times_without_a_zone_are_those_of_the_player()
    {
        // The expected value is converted on the machine that runs the test, so it holds in any
        // time zone. Comparing two DateTime values ignores their kind, which is why the kind of
        // the local one is checked separately.
        var read = Read("""{ "zoned": "2024-05-01T09:30:00Z", "local": "2024-05-01T09:30:00" }""");
        Assert.Equal(new DateTime(2024, 5, 1, 9, 30, 0, DateTimeKind.Utc).ToLocalTime(), read.zoned);
        Assert.Equal((new DateTime(2024, 5, 1, 9, 30, 0), DateTimeKind.Local), (read.local, read.local.Kind));
    }

    [Fact]
    public void Records_and_lists_may_be_packed_in_a_text()
    {
        // The rules hold inside the packed text too: "2" becomes a number and a null label keeps
        // "own". The keys of the map stay in the order of the text, not in that of the enum.
        var read = Read("""
            { "inline": { "size": 1 }, "packed": "{\"size\": \"2\", \"label\": null}", "map": "{\"dark_green\": [1, 2], \"red\": []}" }
            """);
        Assert.Equal((1, 2, "own"), (read.Inline.size, read.packed!.size, read.packed.label));
        Assert.Equal([Colour.DarkGreen, Colour.Red], read.map!.Keys);
        Assert.Equal([1, 2], read.map[Colour.DarkGreen]);
    }

    /// <summary>
    /// In turn: a fraction for an integer, a word that is no bool, an enum name replaced by its
    /// attribute, and a packed text that breaks off. ThrowsAny also accepts exceptions derived from
    /// JsonException.
    /// </summary>
    [Theory]
    [InlineData("""{ "plain_count": "45.5" }""")]
    [InlineData("""{ "is_on": "maybe" }""")]
    [InlineData("""{ "by_text": "Blue" }""")]
    [InlineData("""{ "packed": "{" }""")]
    public void One_wrong_value_fails_the_whole_read(string text) =>
        Assert.ThrowsAny<JsonException>(() => Read(text));

    static Sample Read(string text) => ConfigurationJson.Read<Sample>(text)!;
}
