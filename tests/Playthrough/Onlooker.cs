namespace Quenvar.Playthrough;

/// <summary>Only looks on.</summary>
sealed class Onlooker : Bot
{
    public override void Play(PlayerHands hands) { }
}
