/*
 * Picks the picture a quest's row shows, which `QuestUI.ResetProps` sets whenever the row takes a
 * quest. `Of` branches on the quest's type and, where that says too little, looks up the building,
 * worker, money, skill or piece by the quest's ids. A lookup that finds nothing ends in a stock
 * icon, so a wrong id doesn't leave the row without a picture.
 */
namespace Quenvar.Meta;

/// <summary>What a quest is about, as an icon.</summary>
public static class QuestPictures
{
    /// <summary>
    /// `CompleteDailyQuest` has no arm of its own and gets the star.
    /// </summary>
    public static Picture Of(QuestItem quest) => quest.questType switch
    {
        QuestType.CollectItem or QuestType.DropItem => OfPiece(quest.itemId ?? ""),
        QuestType.SpendCurrency or QuestType.EarnCurrency => OfMoney(quest.itemId),
        QuestType.OpenBuilding => Buildings.All.FirstOrDefault(building => building.id == quest.itemId)?.icon ?? Icons.Washer,
        QuestType.BuyItem => Characters.All.FirstOrDefault(kind => kind.id == quest.itemId)?.icon ?? Icons.Washerman,
        QuestType.UpgradeItem => OfSkill(quest.itemId2),
        QuestType.GetRewarded => Icons.Video,
        QuestType.ServeCustomer => Icons.Cashier,
        QuestType.SpankStuckCustomer => Icons.Hand,
        QuestType.CompleteDailyReward => Icons.Gift,
        _ => Icons.Star,
    };

    /// <summary>Icon of a worker's skill, as in the windows that sell it.</summary>
    static Picture OfSkill(string? id) => id switch
    {
        nameof(CharacterLevelUpgradeType.CollectCapacity) => Icons.Cloth,
        nameof(CharacterLevelUpgradeType.MovementSpeed) => Icons.Shoe,
        nameof(CharacterLevelUpgradeType.StackDuration) => Icons.Hand,
        _ => Icons.Bolt,
    };

    /// <summary>
    /// A miss gives a default entry whose `Currency` is null, hence the money icon.
    /// </summary>
    static Picture OfMoney(string? id) =>
        Currencies.CountedCurrencies.FirstOrDefault(counted => counted.Currency.id == id).Currency?.icon ?? Icons.Money;

    /// <summary>Icon of the first piece that the quest means.</summary>
    static Picture OfPiece(string id) =>
        Characters.LaundryPieces.Concat(Characters.CarpetWorker.carries).FirstOrDefault(piece => piece.id.Contains(id))?.icon ?? Icons.DirtyShirt;
}
