/*
 * Builds the fallback tables for ticket prices, daily rewards and mystery box prizes. Each method
 * makes new objects on every call, so callers share no state, and both prize lists are put
 * together by Prize.
 */
namespace Quenvar.Common;

/// <summary>Free rewards, prizes of the mystery box and ticket prices without configuration.json, which has those of the game.</summary>
static class DefaultRewards
{
    /// <summary>
    /// A row sets either one amount or a list by levels: free_cash, vip and magnet have the list 1,
    /// 2, 3, and the others cost a single ticket. The keys are plain strings, so a misspelt one
    /// compiles and is simply a different row.
    /// </summary>
    public static OrderedDictionary<string, RwPopupTicketCost> TicketCosts() => new()
    {
        ["rideable"] = new() { amount = 1 },
        ["free_cash"] = new() { amountsByLevels = [1, 2, 3] },
        ["super_worker"] = new() { amount = 1 },
        ["vip"] = new() { amountsByLevels = [1, 2, 3] },
        ["magnet"] = new() { amountsByLevels = [1, 2, 3] },
        ["cashier"] = new() { amount = 1 },
        ["slap_master"] = new() { amount = 1 },
        ["onboard_money"] = new() { amount = 1 },
        ["mystery_box"] = new() { amount = 1 },
        ["carpet_speed_boost"] = new() { amount = 1 },
        ["carpet_cashier"] = new() { amount = 1 },
        ["carpet_money"] = new() { amount = 1 },
        ["golden_carpet"] = new() { amount = 1 },
        ["gloves"] = new() { amount = 1 },
    };

    /// <summary>
    /// Keys are the days, counted from 1 to 7 and not from 0. Days 2 and 5 alone set
    /// useClosedImage, and only day 5 sets an item level.
    /// </summary>
    public static OrderedDictionary<int, DailyRewardItem> DailyRewards() => new()
    {
        [1] = new() { RewardType = RewardType.Money, Value = 25 },
        [2] = new() { RewardType = RewardType.Money, Value = 50, useClosedImage = true },
        [3] = new() { RewardType = RewardType.Diamond, Value = 5 },
        [4] = new() { RewardType = RewardType.Money, Value = 250 },
        [5] = new() { RewardType = RewardType.Ticket, Value = 3, ItemLevel = 1, useClosedImage = true },
        [6] = new() { RewardType = RewardType.SuperWorker, Value = 2 },
        [7] = new() { RewardType = RewardType.Money, Value = 2000 },
    };

    /// <summary>
    /// Every QualityLevel has a list with at least one prize, down to Premium with its single
    /// bundle, so a draw from any level finds something. Keep that when removing prizes.
    /// </summary>
    public static OrderedDictionary<QualityLevel, List<MysteryRewardItem>> MysteryPrizes() => new()
    {
        [QualityLevel.Low] =
        [
            Prize(RewardType.Money, 50), Prize(RewardType.Money, 100), Prize(RewardType.Money, 250), Prize(RewardType.Money, 500, 1),
        ],
        [QualityLevel.Moderate] =
        [
            Prize(RewardType.Diamond, 2), Prize(RewardType.Diamond, 3), Prize(RewardType.Ticket, 1), Prize(RewardType.Ticket, 2),
            Prize(RewardType.Hoverboard, 2), Prize(RewardType.FlyingCarpet, 2, 1), Prize(RewardType.Broom, 2, 1),
        ],
        [QualityLevel.Good] =
        [
            Prize(RewardType.SuperWorker, 1, 1), Prize(RewardType.Money, 1000, 1), Prize(RewardType.Money, 2000, 1),
            Prize(RewardType.Diamond, 5, 1), Prize(RewardType.Ticket, 5, 1),
        ],
        [QualityLevel.Best] = [Prize(RewardType.Diamond, 20, 2), Prize(RewardType.Ticket, 20, 2), Prize(RewardType.Money, 20000, 2)],
        [QualityLevel.Premium] = [Prize(RewardType.Bundle, 1, 1)],
    };

    /// <summary>
    /// A flat list, not split by quality as MysteryPrizes is.
    /// </summary>
    public static List<MysteryRewardItem> FirstMysteryPrizes() =>
    [
        Prize(RewardType.Diamond, 3, 2), Prize(RewardType.Hoverboard, 3, 2), Prize(RewardType.Money, 500, 2),
        Prize(RewardType.SuperWorker, 5, 2), Prize(RewardType.Ticket, 2, 1),
    ];

    /// <summary>
    /// A prize without a third argument gets item level 0: Prize(RewardType.Money, 50) is level 0,
    /// Prize(RewardType.Money, 500, 1) level 1.
    /// </summary>
    static MysteryRewardItem Prize(RewardType type, int value, int level = 0) => new() { RewardType = type, Value = value, ItemLevel = level };
}
