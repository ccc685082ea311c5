namespace Quenvar.Playthrough;

/// <summary>Opens the car wash with all that can be bought, where all work is done, and looks on.</summary>
sealed class FullCarWashBot : Bot
{
    CarWashLedger? _ledger;

    public override bool HasSetOut => _ledger is not null && base.HasSetOut;

    public override IEnumerable<(string Name, float Value)> Figures => _ledger?.Figures ?? [];

    public override void Play(PlayerHands hands)
    {
        _ledger?.Update();
        if (_ledger is not null || !Enter(SceneType.Carwash)) return;
        _ledger = new();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding(); // or its windows would cover the yard
        SelfRunningCarWash.BuyAll();
    }
}
