namespace _Game.Scripts;

/// <summary>Somebody who is hired to wake customers, and does so by walking into them.</summary>
public sealed class SlapperCharacter : Character
{
    protected override void OnTriggerEnter(Collider other)
    {
        base.OnTriggerEnter(other);
        var sleeper = SelfServiceSlapper.SleeperOf(other);
        if (sleeper) sleeper.PlaySlap(hasPlayerSound: false);
    }
}
