/*
 * Checks how configuration is read, both what ships with the game and what a server sends. Single
 * values go through ConfigurationJson into LaundryRemoteConfig, while keys that begin with
 * "building_" or "character_" hold tables of levels and go through their own parsers. The tests
 * fix which odd forms are accepted, which fall back to a default and which are refused.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using PlovikStudio.RemoteConfigs.Parser;

namespace Quenvar.Tests;

public class LaundryRemoteConfigTests
{
    /// <summary>
    /// With unmapped members disallowed, a shipped key that no member takes makes the reading
    /// throw.
    /// </summary>
    static readonly JsonSerializerOptions Strict = new(ConfigurationJson.Options)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    [Fact]
    public void The_shipped_configuration_holds_every_key_and_no_other()
    {
        // The level tables have no members of their own in the configuration, so the strict
        // reading below would stumble over them.
        var levels = ShippedConfiguration.Values
            .Where(value => value.Key.StartsWith("building_") || value.Key.StartsWith("character_")).ToDictionary();
        var values = ShippedConfiguration.Values.Where(value => !levels.ContainsKey(value.Key)).ToDictionary();

        var read = ConfigurationJson.Read<LaundryRemoteConfig>(ConfigurationJson.Write(values), Strict)!;
        var members = Strict.GetTypeInfo(typeof(LaundryRemoteConfig)).Properties.Where(member => member.Set != null);
        // This is the other direction: a member that can be set but has no shipped value is listed
        // here.
        Assert.Empty(members.Select(member => member.Name).Except(values.Keys));

        // Single values must come out as they went in: some members forgive what they can't read.
        var written = JsonNode.Parse(ConfigurationJson.Write(read))!.AsObject();
        Assert.All(written.Where(member => member.Value is JsonValue), member => Assert.Equal(values[member.Key], member.Value!.ToString(), true));

        var parsed = BuildingConfigParser.Instance.Create(levels).Concat(CharacterConfigParser.Instance.Create(levels));
        var expected = levels.Values.Sum(text => ConfigurationJson.Read<Dictionary<string, IdleRemoteItem>>(text, Strict)!.Count);
        // The parsers pass over what they can't use, so a lost level shows only in the count.
        Assert.Equal(expected, parsed.SelectMany(item => item.Value.Values).Sum(table => table.Count));
    }

    [Fact]
    public void Values_are_read_in_the_forms_in_which_they_are_sent()
    {
        // The day comes first in the date, so 01-05 is the first of May; an empty list of prices
        // is read as null, and a number may stand in quotes.
        var read = ConfigurationJson.Read<LaundryRemoteConfig>("""{ "next_room_date": "01-05-2024 09:30", "item_prices": [], "rail_speed": "3" }""")!;
        Assert.Equal((new DateTime(2024, 5, 1, 9, 30, 0), null, 3), (read.nextRoomDate, read.itemPrices, read.railSpeed));
    }

    [Fact]
    public void An_unknown_popup_style_keeps_its_default() =>
        Assert.Equal(AdBreakPopupCondition.NewPicture,
            ConfigurationJson.Read<LaundryRemoteConfig>("""{ "ad_break_popup_condition": "huge" }""")!.adBreakPopupCondition);

    /// <summary>
    /// Unlike the popup style above, an unknown ticket state throws, and so does a date that begins
    /// with the year.
    /// </summary>
    [Theory]
    [InlineData("""{ "wash_machine_ray_speeds": [1, 1, 1] }""")]
    [InlineData("""{ "ticket_using_state": "huge" }""")]
    [InlineData("""{ "next_room_date": "2024-05-01" }""")]
    [InlineData("""{ "wardrobe_item_properties_max_values": "{\"extra_stack_capacity_non_percent\": 2.6}" }""")]
    public void Other_values_that_cannot_be_read_are_refused(string text) =>
        Assert.ThrowsAny<JsonException>(() => ConfigurationJson.Read<LaundryRemoteConfig>(text));

    /// <summary>
    /// The key is cut into id and property, so the 1 of washing_machine_1 stays with the id. Of "1"
    /// and "lvl_1" the first counts, giving 1:1, while "lvl_-1" and "top" are dropped. Capacity
    /// alone is a property of characters but not of buildings, so the shelf's yields nothing.
    /// </summary>
    [Theory]
    [InlineData("building_washing_machine_1_buy", """{ "lvl_1": { "cost": 100 }, "2": { "cost": 250 } }""", "washing_machine_1 Buy 1:100 2:250")]
    [InlineData("building_washing_machine_1_input_capacity", """{ "lvl_1": { "cost": 5 } }""", "washing_machine_1 InputCapacity 1:5")]
    [InlineData("building_shelf_buy", """{ "1": { "cost": 1 }, "lvl_1": { "cost": 2 }, "lvl_-1": {}, "top": {} }""", "shelf Buy 1:1")]
    [InlineData("building_shelf_buy", "{}", "")]
    [InlineData("building_shelf_buy", "broken", "shelf")]
    [InlineData("building_shelf_capacity", """{ "lvl_1": { "cost": 5 } }""", "")]
    [InlineData("character_worker_dirty_hire", """{ "lvl_1": { "cost": 5 } }""", "worker_dirty Hire 1:5")]
    [InlineData("character_worker_dirty_capacity", """{ "lvl_1": { "cost": 5 } }""", "worker_dirty Capacity 1:5")]
    [InlineData("character_worker_dirty_movement_speed", """{ "lvl_1": { "cost": 5 } }""", "worker_dirty MovementSpeed 1:5")]
    public void Level_keys_name_id_and_property(string key, string value, string expected)
    {
        var fetched = new Dictionary<string, string> { [key] = value };
        var items = key.StartsWith("building") ? BuildingConfigParser.Instance.Create(fetched) : CharacterConfigParser.Instance.Create(fetched);

        var found = new List<string>();
        foreach (var (id, tables) in items)
        {
            // The id is noted even if it has no tables, which tells broken text, giving "shelf",
            // from an empty object, giving nothing.
            found.Add(id);
            foreach (var (property, levels) in tables)
                found.AddRange([$"{property}", .. levels.Select(level => $"{level.Key}:{level.Value.Cost}")]);
        }
        Assert.Equal(expected, string.Join(' ', found));
    }
}
