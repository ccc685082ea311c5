/*
 * Lays fetched text over shipped text for one key at a time and compares the resulting text. The
 * first theory shows how far the two are merged, the second that a value out of bounds or of no
 * use leaves the shipped one as it was.
 */
namespace Quenvar.Tests;

/// <summary>What holds when a server says something else than what ships with the game.</summary>
public sealed class FetchedValueTests
{
    const string Foam = """{"foam_size":{"costs_per_level":[5],"values_per_level":[1,2]}}""";

    /// <summary>
    /// Members left out keep their shipped value, but lists are replaced whole, as is the nitro
    /// cost. Levels "lvl_1" and "1" are the same and come out as "1"; if both are sent, the first
    /// wins. A level that the server leaves out is dropped, as level 2 of the hire is.
    /// </summary>
    [Theory]
    [InlineData("shoe_checkout_capacities", """{"is_active":false,"capacities_per_machine":[7,8]}""", """{"is_active":true}""",
        """{"is_active":true,"capacities_per_machine":[7,8]}""")]
    [InlineData("carpet_upgrades", Foam, """{"foam_size":{"values_per_level":[3]}}""", """{"foam_size":{"costs_per_level":[5],"values_per_level":[3]}}""")]
    [InlineData("building_dryer_produce_duration", """{"lvl_1":{"cost":5,"value":2}}""", """{"1":{"cost":7},"lvl_2":{"cost":9}}""",
        """{"1":{"cost":7,"value":2},"2":{"cost":9}}""")]
    [InlineData("building_dryer_produce_duration", "{}", """{"lvl_1":{"cost":7},"1":{"cost":9}}""", """{"1":{"cost":7}}""")]
    [InlineData("character_worker_dirty_hire", """{"1":{"cost":5},"2":{"cost":6}}""", """{"lvl_1":{"cost":7}}""", """{"1":{"cost":7}}""")]
    [InlineData("nitro_zone_cost", """{"nitro_key":20}""", """{"diamond":5}""", """{"diamond":5}""")]
    [InlineData("rail_speed", "2", "3", "3")]
    [InlineData("no_such_key", null, "anything", "anything")]
    public void A_server_needs_to_name_only_what_is_different(string key, string? shipped, string fetched, string laid) =>
        Assert.Equal(laid, FetchedConfiguration.Lay(key, shipped, fetched));

    /// <summary>
    /// A refused part falls back by itself: a null cost and a value of 0 leave 5 and 4 in place.
    /// </summary>
    [Theory]
    [InlineData("rail_speed", "2", "3000000")]
    [InlineData("active_ui_type", "curve", "huge")]
    [InlineData("wash_machine_ray_speeds", "[1]", "[]")]
    [InlineData("quests", "[]", "[null]")]
    [InlineData("cheated_mystery_items", "[]", """[{"item_level":-1}]""")]
    [InlineData("nitro_zone_cost", """{"nitro_key":20}""", "{}")]
    [InlineData("carpet_upgrades", Foam, """{"foam_size":{"values_per_level":[0]},"no_such_upgrade":{}}""")]
    [InlineData("character_worker_dirty_capacity", """{"1":{"cost":5,"value":4}}""", """{"lvl_1":{"cost":null,"value":0}}""")]
    public void What_no_game_can_live_with_stays_as_it_ships(string key, string shipped, string fetched) =>
        Assert.Equal(shipped, FetchedConfiguration.Lay(key, shipped, fetched));
}
