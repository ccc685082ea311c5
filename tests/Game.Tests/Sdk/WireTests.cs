/*
 * Pins down the exact texts and rules that servers, logs and saved data depend on: JSON of
 * parameters and payloads, hidden tokens, the limit of waiting events, and the comparison of
 * versions and conversion of names. The code is called directly, without starting the game. Where
 * a whole text is compared, a change in order or escaping is enough to fail.
 */
using ZandrelSDK;
using UpdateType = ZandrelSDK.UpdateType;

namespace Quenvar.Tests;

/// <summary>Forms that servers and files rely on.</summary>
public sealed class WireTests
{
    [Fact]
    public void Parameters_are_one_text_of_printable_letters_in_their_order()
    {
        // The second fps replaces the value but keeps the first place, so 60 comes before
        // memory_usage. Infinity has no form in JSON and becomes null.
        var parameters = Params.New()
            .Set("fps", 59.5f).Set("memory_usage", 512).Set("name", "ü\n\"").Set("speed", float.PositiveInfinity).Set("fps", 60f);
        Assert.Equal(
            """{"values":"{\"fps\":60,\"memory_usage\":512,\"name\":\"\\u00fc\\n\\\"\",\"speed\":null}","customData":""}""", parameters.ToJson());

        // Set with a single text fills customData and not another value.
        var given = new Dictionary<string, object?> { ["sizes"] = new object?[] { 1, "L", null } }.AsReadOnly();
        Assert.Equal("""{"values":"{\"sizes\":[1,\"L\",null],\"is_new\":true}","customData":"more"}""",
            Params.New(given).Set("is_new", true).Set("more").ToJson());
    }

    /// <summary>
    /// In the second case the tokens sit in a JSON text inside a string, where their quotes are
    /// escaped. The id must survive, so blanking the whole line would fail.
    /// </summary>
    [Theory]
    [InlineData("""{ "devicePushToken" : "whisper", "zandrelId": "p" }""")]
    [InlineData("""{"data":"{\"devicePushToken\":\"whisper\",\"ua\":{\"trackerToken\":\"whisper\"}}","zandrelId":"p"}""")]
    public void No_token_gets_into_the_log(string json)
    {
        Assert.DoesNotContain("whisper", SecretFilter.HideTokens(json));
        Assert.Contains("zandrelId", SecretFilter.HideTokens(json));
    }

    [Fact]
    public void Answers_are_read_though_fields_are_missing_and_requests_begin_with_base_fields()
    {
        // The missing switch reads as false, the two nulls as empty texts, HARD matches in
        // capitals, and the unknown field is ignored.
        var greeting = ServerJson.Read<OpenResponse>(
            """{ "settings": { "appUpdate": { "updateType": "HARD" }, "storeId": null }, "countryCode": null, "new": [1] }""");
        Assert.Equal((UpdateType.Hard, false, "", ""),
            (greeting.settings.appUpdate.UpdateType, greeting.settings.isRequestLogicEnabled, greeting.settings.storeId, greeting.countryCode));
        Assert.StartsWith("""{"platform":"android","sandbox":false,"idfa":"",""", ServerJson.Write(new UserPayload()));
        Assert.EndsWith("\"fbInstallReferrer\":\"\"}}", ServerJson.Write(new UserPayload { ua = { costAmount = 3 } }));
    }

    /// <summary>Somebody may play for weeks without the server.</summary>
    [Fact]
    public void Only_so_many_events_wait_for_a_server_that_never_comes()
    {
        var waiting = new List<Request>();
        // The queue works on the list passed in, so its length can be read from outside. Of 300
        // failed requests 250 remain.
        var api = new ZandrelAPI("", "", null!, waiting);
        for (int i = 0; i < 300; i++) api.EnqueueFailRequest(new Request());
        Assert.Equal(250, waiting.Count);
    }

    /// <summary>
    /// Parts compare as numbers, so 1.10 is above 1.9, and a missing part counts as 0. An empty
    /// version gives 0, the same as equal.
    /// </summary>
    [Theory]
    [InlineData("1.10", "1.9", 1)]
    [InlineData("1.0", "1", 0)]
    [InlineData("1.2", "1.2.1", -1)]
    [InlineData("1.a", "1.0", 0)]
    [InlineData("", "2", 0)]
    public void Versions_compare_by_their_numbers(string a, string b, int order) => Assert.Equal(order, VersionCheckUtils.CompareVersions(a, b));

    /// <summary>
    /// A digit starts a word of its own, so a_1 gets a second underscore, and the way back gives A1
    /// and not the name it began with.
    /// </summary>
    [Theory]
    [InlineData("AttUpdate", "att_update", "AttUpdate")]
    [InlineData("AdImpression2", "ad_impression_2", "AdImpression2")]
    [InlineData("a_1", "a__1", "A1")]
    public void Names_convert_to_snake_case_and_pascal_case(string name, string snake, string pascal) =>
        Assert.Equal((snake, pascal), (name.ToSnakeCase(), name.ToSnakeCase().ToPascalCase()));
}
