namespace _Game.Scripts;

/// <summary>A zone where an offer is made to whoever stands still. It pulls nobody in, and its popup closes when the player goes.</summary>
public abstract class CarwashRewardedZone<T> : SnapZone<T> where T : IRewardedEffect
{
    protected T Effect { get; private set; } = default!;

    protected override void Resolve(T resolver)
    {
        Effect = resolver;
        canSnap = false;
        onZoneExit.Add(() => resolver.RewardedPopup.Close());
    }
}
