namespace Quenvar.Playthrough;

/// <summary>The car wash in a whole game.</summary>
/// <param name="note">Hears of each thing that he gets, and how.</param>
sealed class CarWashWorkplace(Action<string, string> note) : Workplace(Businesses.CarWash)
{
    CarWashBot? _player;

    public override BuildingItem SoldAfter => Buildings.VipArea;

    public override int? FindNextPrice() => CarWashShopper.NextPrice;

    public override void Work(PlayerHands hands) => (_player ??= new(note: note)).Play(hands);

    public override void CloseBooks()
    {
        _player?.CloseBooks();
        _player = null;
    }
}
