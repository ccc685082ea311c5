namespace Quenvar.Playthrough;

/// <summary>The car wash in a whole game.</summary>
/// <param name="note">Hears of each thing that he gets, and how.</param>
sealed class CarWashWorkplace(Action<string, string> note) : Workplace(Businesses.CarWash)
{
    readonly CarWashBot _player = new(note: note);

    public override BuildingItem SoldAfter => Buildings.VipArea;

    public override int? FindNextPrice() => CarWashShopper.NextPrice;

    public override void Work(PlayerHands hands) => _player.Play(hands);

    public override void CloseBooks() => _player.CloseBooks();
}
