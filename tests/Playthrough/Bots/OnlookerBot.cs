/*
 * Gives no input in any frame and lets long rests pass.
 */
namespace Quenvar.Playthrough;

/// <summary>Only looks on.</summary>
sealed class OnlookerBot : Bot
{
    public override bool MayRest => true;

    public override void Play(PlayerHands hands) { }
}
