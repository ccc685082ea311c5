/*
 * Leaves the hands untouched, so the scene plays without input.
 */
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Only looks on.</summary>
sealed class IdleBot : Bot
{
    public override void Play(PlayerHands hands) { }
}
