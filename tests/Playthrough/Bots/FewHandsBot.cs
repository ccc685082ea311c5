namespace Quenvar.Playthrough;

/// <summary>Looks on where a single worker has to do all the work of his kind: first in the car wash, then in the carpet shop.</summary>
sealed class FewHandsBot : Bot
{
    const double VisitSeconds = 5 * 60;

    readonly LoneCarrierBot _carpetShop = new();
    FullCarWashBot? _carWash = new(mostOfEachKind: 1);

    public override IEnumerable<(string Name, float Value)> Figures => _carpetShop.Figures;

    public override void Play(PlayerHands hands)
    {
        if (Clock.GameTime > VisitSeconds)
        {
            _carWash?.CloseBooks();
            _carWash = null;
        }
        if (_carWash is not null) _carWash.Play(hands);
        else _carpetShop.Play(hands);
    }
}
