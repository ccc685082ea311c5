namespace _Game.Scripts;

/// <summary>Entry points for moments in an animation, each with listeners that the scene connects.</summary>
public sealed class AnimatorTriggerer : Component
{
    public readonly WiredEvent trigger = new(), trigger2 = new(), trigger3 = new();

    public void Trigger() => trigger.Raise();

    public void Trigger2() => trigger2.Raise();

    public void Trigger3() => trigger3.Raise();
}
