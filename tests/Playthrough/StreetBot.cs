/*
 * Leaves the hands alone and counts customers and workers afresh whenever the figures are read, so
 * they tell of that moment only.
 */
using _Game.Scripts;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Looks on and counts who is there.</summary>
sealed class StreetBot : Bot
{
    public override IEnumerable<(string Name, float Value)> Figures =>
        [("customers", Scenes.FindAll<LaundryCustomerBrain>().Count), ("workers", Scenes.FindAll<AIWorkerBrain>().Count)];

    public override void Play(PlayerHands hands) { }
}
