using _Game.Scripts.Carpet;
using _Game.Scripts.Carpet.CarpetWorker;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Content;

namespace Quenvar.Playthrough;

/// <summary>What each purchase adds to the income of the carpet shop, which has a cashier from the start. Nobody washes while the player rests.</summary>
sealed class CarpetIncome : IncomeBot<CurrencyStorage>
{
    readonly CarpetBot _player;

    public CarpetIncome() : base(Currencies.CarpetMoney, [Habit.Carrying], measuredSeconds: 1080) => _player = new(note: Note);

    protected override Habit Habit
    {
        get => _player.Habit;
        set => _player.Habit = value;
    }

    protected override int? NextPrice => CarpetBot.NextPrice;

    protected override IEnumerable<bool> Sleepers => Scenes.FindAll<CarpetWorkerBrain>().Select(worker => worker.sleepingFx.Active);

    protected override bool Work(PlayerHands hands)
    {
        _player.Play(hands);
        if (!_player.IsThere) return false;
        if (!CarpetCheckout.IsCashierHired) Scenes.FindFirst<CarpetCheckout>(inactive: true)!.OnCashierBought(popFx: false);
        return true;
    }

    protected override int MoneyOn(CurrencyStorage pile) => pile.totalMoneyInside;
}
