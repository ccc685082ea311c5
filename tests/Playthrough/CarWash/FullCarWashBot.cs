namespace Quenvar.Playthrough;

/// <summary>Opens the car wash with all that can be bought, where all work is done, and looks on.</summary>
sealed class FullCarWashBot : Bot
{
    CarWashLedger? _count;

    public override bool HasSetOut => _count is not null && base.HasSetOut;

    public override IEnumerable<(string Name, float Value)> Figures => _count?.Figures ?? [];

    public override void Play(PlayerHands hands)
    {
        _count?.Look();
        if (_count is not null || !Enter(SceneType.Carwash)) return;
        _count = new();
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding(); // or its windows would cover the yard
        SelfRunningCarWash.OpenAll();
    }
}
