namespace Quenvar.Playthrough;

/// <summary>Opens the car wash with all that can be bought, where all work is done, and looks on.</summary>
/// <param name="mostOfEachKind">How many workers of each kind there are at most.</param>
sealed class FullCarWashBot(int mostOfEachKind = int.MaxValue) : Bot
{
    readonly WorkWatch _watch = new();
    CarWashLedger? _ledger;

    public override bool HasSetOut => _ledger is not null && base.HasSetOut;

    public override IEnumerable<(string Name, float Value)> Figures => _ledger?.Figures ?? [];

    public override void Play(PlayerHands hands)
    {
        if (_ledger is not null)
        {
            _ledger.Update();
            _watch.Update(_ledger.Work);
        }
        else if (Enter(SceneType.Carwash)) Begin();
    }

    /// <summary>Ends the bookkeeping, for whoever goes on elsewhere.</summary>
    public void CloseBooks() => _ledger?.Close();

    void Begin()
    {
        _ledger = new();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding(); // or its windows would cover the yard
        SelfRunningCarWash.BuyAll(mostOfEachKind);
    }
}
