/*
 * Supplies the laundry's side of the income measurement: a LaundryBot as player, the cheapest
 * price, who sleeps and what lies on a pile.
 */
namespace Quenvar.Playthrough;

/// <summary>What each purchase adds to the laundry's income.</summary>
sealed class LaundryIncomeBot : IncomeBot<CurrencyStorage>
{
    /// <summary>
    /// Record belongs to the instance, so the property can't be given its value in an initializer.
    /// </summary>
    public LaundryIncomeBot() : base(Currencies.Money, [Habit.Carrying, Habit.Idling], measuredSeconds: 120) => Player = new LaundryBot(note: Record);

    protected override WorkingBot Player { get; }

    protected override int? FindPrice() => AvailableOffers.FindCheapest()?.Price;

    protected override IEnumerable<bool> AreWorkersAsleep =>
        Scenes.FindAll<AIWorkerBrain>().Select(worker => worker.CurrentState == AIStates.Sleeping);

    protected override int MoneyOn(CurrencyStorage pile) => pile.totalMoneyInside;
}
