namespace Quenvar.Playthrough;

/// <summary>The carpet shop in a whole game.</summary>
/// <param name="findSavings">Finds how much he is saving for a house; 0 if he isn't.</param>
/// <param name="note">Hears of each thing that he gets, and how.</param>
sealed class CarpetWorkplace(Func<int> findSavings, Action<string, string> note) : Workplace(Businesses.Carpet)
{
    readonly CarpetBot _player = new(note: note);

    public override BuildingItem SoldAfter => Buildings.ThirdWashingMachine;

    /// <summary>Beside the golden carpet there is no button that leads to the town.</summary>
    public override bool CanLeave => !GoldenCarpetBreaker.IsPlayerThere;

    public override int? FindNextPrice() => CarpetBot.NextPrice;

    public override void LookAbout() => _player.Savings = findSavings();

    public override void Work(PlayerHands hands) => _player.Play(hands);

    public override void CloseBooks() => _player.CloseBooks();
}
