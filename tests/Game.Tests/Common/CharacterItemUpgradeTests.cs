/*
 * Lays fetched values over a level twice, each time naming other members, to show that those left
 * out keep what they had.
 */
namespace Quenvar.Tests;

public sealed class CharacterItemUpgradeTests
{
    [Fact]
    public void A_fetched_level_replaces_only_what_it_names()
    {
        var level = new CharacterItemUpgrade { value = 2, cost = new() { amount = 100, costType = CostType.Currency } };
        // Only Value is named, so the cost of 100 stays, while the currency comes from the second
        // argument.
        level.TakeValuesFrom(new() { Value = 3 }, Currencies.Money);
        Assert.Equal((3, 100, CostType.Currency, Currencies.Money), (level.value, level.cost.amount, level.cost.costType, level.cost.currency));
        level.TakeValuesFrom(new() { Cost = 1, CostType = CostType.Rewarded }, Currencies.Money);
        Assert.Equal((3, 1, CostType.Rewarded), (level.value, level.cost.amount, level.cost.costType));
    }
}
