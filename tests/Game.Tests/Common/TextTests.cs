namespace Quenvar.Tests;

public class TextTests
{
    [Theory]
    [InlineData(-50000, "-50000", "-50K")]
    [InlineData(0, "0", "0K")]
    [InlineData(9999, "9999", "9999")]
    [InlineData(10000, "10K", "10K")]
    [InlineData(12500, "12.5K", "12500")]
    [InlineData(99999, "100K", "99999")]
    [InlineData(100001, "100K", "100K")]
    [InlineData(123456, "123.5K", "123.5K")]
    [InlineData(999999, "1000K", "1000K")]
    [InlineData(1000000, "1M", "1000K")]
    [InlineData(1234567, "1.23M", "1.23M")]
    [InlineData(99999999, "100M", "100M")]
    [InlineData(123456789, "123.5M", "123.5M")]
    public void Amounts_are_shortened(int amount, string onCounters, string onPrices) =>
        Assert.Equal((onCounters, onPrices), (amount.ToKiloFormat(), amount.ToKiloFormat2()));

    [Theory]
    [InlineData("1.10", "1.9", true)]
    [InlineData("1.9", "1.10", false)]
    [InlineData("1.2.1", "1.2", false)]
    [InlineData("1.2.3.5", "1.2.3.4", false)]
    [InlineData("1.x.3", "1.2", true)]
    [InlineData("", "1", false)]
    public void Versions_compare_by_numbers(string a, string b, bool isBigger) => Assert.Equal(isBigger, a.IsBiggerSemantic(b));

    [Fact]
    public void Times_rewards_event_names_and_accents_are_written_as_the_game_needs_them()
    {
        Assert.Equal(["00:00", "00:59", "60:00", "100:00", "00:00"],
            new[] { 0, 59.9f, 3600, 6000, -5 }.Select(seconds => seconds.GetCountdownAsTimeFormat()));
        Assert.Equal(["a minute", "two minutes", "10 minutes", "90 seconds"], new[] { 60, 120, 600, 90 }.Select(seconds => seconds.ToSpokenTime()));
        Assert.Equal(["$5", "5 min", "5", "NaN"],
            new[] { RewardType.Money, RewardType.Broom, RewardType.Ticket, RewardType.Bundle }.Select(type => "5".GetCurrencyToString(type)));
        Assert.Equal("Chr_fml_slc", "character_female_select".AbInventoryEvent());
        Assert.Equal("t_btn_no_level", "tournament_button_nolevel".AbTournamentEvent());
        Assert.Equal(("spank_customer", "DropItem"), (QuestType.SpankStuckCustomer.GetEnumMemberValue(), QuestType.DropItem.GetEnumMemberValue()));
        Assert.Equal("Ucan Zoe", "Uçan Zoë".RemoveDiacritics());
        Assert.Equal("b", "a[b]".Substring("[", "]"));
        Assert.Equal("v 02 {other}", new Version(2, 1).ToString("v {Major:00} {other}", null));
    }
}
