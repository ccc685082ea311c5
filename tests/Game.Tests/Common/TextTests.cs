/*
 * Pins down the exact text that extension methods on numbers, times, names and versions give. Each
 * test hands a literal to one method and compares the answer with another literal, so the cases
 * share no state and need no world. Many rows stand close to a value where the unit or the wording
 * changes.
 */
namespace Quenvar.Tests;

public class TextTests
{
    /// <summary>
    /// The two formats part by size: 12500 is 12.5K on counters but stays whole on prices, which
    /// are shortened too at 100001. Rounding doesn't move an amount up to the next unit, so 999999
    /// reads 1000K and not 1M.
    /// </summary>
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

    /// <summary>
    /// Parts count as numbers: 10 beats 9, although as text "1.10" sorts before "1.9". An extra
    /// part makes no version bigger, as 1.2.1 against 1.2 shows.
    /// </summary>
    [Theory]
    [InlineData("1.10", "1.9", true)]
    [InlineData("1.9", "1.10", false)]
    [InlineData("1.2.1", "1.2", false)]
    [InlineData("1.2.3.5", "1.2.3.4", false)]
    [InlineData("1.x.3", "1.2", true)]
    [InlineData("", "1", false)]
    public void Versions_compare_by_numbers(string a, string b, bool isBigger) => Assert.Equal(isBigger, a.IsBiggerSemantic(b));

    /// <summary>
    /// Seconds are cut, not rounded (59.9 gives 59), minutes run on past an hour (6000 / 60 = 100),
    /// and time below zero shows as zero.
    /// </summary>
    [Theory]
    [InlineData(0, "00:00")]
    [InlineData(59.9f, "00:59")]
    [InlineData(3600, "60:00")]
    [InlineData(6000, "100:00")]
    [InlineData(-5, "00:00")]
    public void Countdowns_show_minutes_and_seconds(float seconds, string expected) => Assert.Equal(expected, seconds.GetCountdownAsTimeFormat());

    /// <summary>
    /// Hours don't turn into days: 25 hours stay 25.
    /// </summary>
    [Theory]
    [InlineData(90, "0:01:30")]
    [InlineData(3599, "0:59:59")]
    [InlineData(25 * 3600, "25:00:00")]
    public void Long_countdowns_show_hours(int seconds, string expected) => Assert.Equal(expected, TimeSpan.FromSeconds(seconds).ToCountdown());

    /// <summary>
    /// Only whole minutes are told as minutes, so 90 stays in seconds.
    /// </summary>
    [Theory]
    [InlineData(60, "a minute")]
    [InlineData(120, "two minutes")]
    [InlineData(600, "10 minutes")]
    [InlineData(90, "90 seconds")]
    public void Times_are_told_in_words(int seconds, string expected) => Assert.Equal(expected, seconds.ToSpokenTime());

    [Theory]
    [InlineData(RewardType.Money, "$5")]
    [InlineData(RewardType.Broom, "5 min")]
    [InlineData(RewardType.Ticket, "5")]
    [InlineData(RewardType.Bundle, "NaN")]
    public void Rewards_say_what_they_are_counted_in(RewardType type, string expected) => Assert.Equal(expected, "5".GetCurrencyToString(type));

    [Fact]
    public void Names_of_wardrobe_events_are_shortened() => Assert.Equal("Chr_fml_slc", "character_female_select".AbInventoryEvent());

    /// <summary>
    /// A replacement may be longer than its word, as no_level is for nolevel.
    /// </summary>
    [Fact]
    public void Names_of_tournament_events_are_shortened() => Assert.Equal("t_btn_no_level", "tournament_button_nolevel".AbTournamentEvent());

    [Theory]
    [InlineData(QuestType.SpankStuckCustomer, "spank_customer")]
    [InlineData(QuestType.DropItem, "DropItem")]
    public void Values_have_their_own_names_unless_others_are_given(QuestType type, string expected) =>
        Assert.Equal(expected, type.GetEnumMemberValue());

    [Fact]
    public void Letters_lose_their_accents() => Assert.Equal("Ucan Zoe", "Uçan Zoë".RemoveDiacritics());

    [Fact]
    public void What_stands_between_two_marks_can_be_cut_out() => Assert.Equal("b", "a[b]".Substring("[", "]"));

    /// <summary>
    /// The format after the colon applies to the part, so 2 becomes 02; a name that a version
    /// doesn't have stays as written, braces included.
    /// </summary>
    [Fact]
    public void A_version_fills_in_only_its_own_parts() =>
        Assert.Equal("v 02 {other}", new Version(2, 1).ToString("v {Major:00} {other}", null));
}
