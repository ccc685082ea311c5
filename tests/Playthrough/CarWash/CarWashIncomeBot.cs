/*
 * Supplies the income measurement of IncomeBot with what is particular to the car wash: a
 * CarWashBot as player, the next price, the state of the workers and the money on a pile.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Playthrough;

/// <summary>What each purchase adds to the car wash's income. Whoever offers himself at a barrier costs nothing and comes before it.</summary>
sealed class CarWashIncomeBot : IncomeBot<CurrencyStorage>
{
    public CarWashIncomeBot() : base(Currencies.CarWashMoney, [Habit.Carrying, Habit.Idling], measuredSeconds: 300) =>
        Player = new CarWashBot(note: Record);

    protected override WorkingBot Player { get; }

    /// <summary>
    /// A barrier without a worker is claimed on the spot once enough cars have passed, and reported
    /// as price 0; with a threshold of 3 the third car suffices. Otherwise the cheapest offer
    /// counts, or null if there is none.
    /// </summary>
    protected override int? FindPrice()
    {
        var helped = Scenes.FindAll<CarBarrier>().Find(static barrier =>
            !barrier.IsWorkerPresent && barrier.PassedCarCount >= LaundryRemoteConfig.Current.carWashBarrierSpawnThreshold);
        if (!helped) return CarWashShopper.NextPrice;
        helped.OnWorkerClaimed();
        return 0;
    }

    protected override IEnumerable<bool> AreWorkersAsleep =>
        from crew in CarWashSceneController.Current.CarWashWorkerManager.WorkerHandlers.Values
        from worker in ((WorkerHandler)crew).Workers
        select !worker.IsBusy;

    protected override int MoneyOn(CurrencyStorage pile) => pile.moneyAmount;
}
