/*
 * Fits the laundry into the income measurement of its base class, which reaches the LaundryBot's
 * habit and work, the next price, the sleeping workers and the money on a pile through these
 * overrides.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Content;

namespace Quenvar.Playthrough;

/// <summary>What each purchase adds to the laundry's income.</summary>
sealed class LaundryIncome : IncomeBot<CurrencyStorage>
{
    readonly LaundryBot _player;

    /// <summary>
    /// The player is made in the constructor's body because a field initializer can't refer to the
    /// instance method Note.
    /// </summary>
    public LaundryIncome() : base(Currencies.Money, [Habit.Carrying, Habit.Idling], measuredSeconds: 120) => _player = new(note: Note);

    protected override Habit Habit
    {
        get => _player.Habit;
        set => _player.Habit = value;
    }

    protected override int? NextPrice => Offers.Cheapest()?.Price;

    protected override IEnumerable<bool> Sleepers => Scenes.FindAll<AIWorkerBrain>().Select(worker => worker.CurrentState == AIStates.Sleeping);

    protected override bool Work(PlayerHands hands)
    {
        _player.Play(hands);
        return _player.Count is not null;
    }

    protected override int MoneyOn(CurrencyStorage pile) => pile.totalMoneyInside;
}
