using _Game.Scripts.Carpet;
using _Game.Scripts.Carpet.CarpetWorker;

namespace Quenvar.Playthrough;

/// <summary>
/// What each purchase adds to the income of the carpet shop, which has a cashier from the start. Nobody washes while the player rests.
/// </summary>
sealed class CarpetIncomeBot : IncomeBot<CurrencyStorage>
{
    public CarpetIncomeBot() : base(Currencies.CarpetMoney, [Habit.Carrying], measuredSeconds: 1080) => Player = new CarpetBot(note: Record);

    protected override WorkingBot Player { get; }

    protected override int? FindPrice() => CarpetBot.NextPrice;

    protected override IEnumerable<bool> AreWorkersAsleep => Scenes.FindAll<CarpetWorkerBrain>().Select(worker => worker.sleepingFx.Active);

    public override void Play(PlayerHands hands)
    {
        base.Play(hands);
        if (Player.IsThere && !CarpetCheckout.IsCashierHired) Scenes.FindFirst<CarpetCheckout>(includesInactive: true)!.OnCashierBought(popFx: false);
    }

    protected override int MoneyOn(CurrencyStorage pile) => pile.totalMoneyInside;
}
