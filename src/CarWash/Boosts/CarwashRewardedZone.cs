namespace _Game.Scripts;

/// <summary>A boost's place on the floor, wherever it appears.</summary>
public interface IRewardedZone : IHasTransform
{
    bool IsPlayerSnapped { get; }

    void ResolveDependencies(CarwashRewarded resolver);

    /// <summary>Goes to where the boost shall appear.</summary>
    void SetPoint(SceneObject target);

    void TweenOpen();

    void TweenClosed();

    void SetClosed();
}

/// <summary>Where an offer is made to whoever stands still. It pulls nobody in, and its popup goes with the player.</summary>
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

/// <summary>The zone of a boost that comes and goes.</summary>
public abstract class BoostZone<T> : CarwashRewardedZone<T>, IRewardedZone where T : CarwashRewarded
{
    const float Height = 0.15f;

    public SceneObject Transform => Object;
    public bool IsPlayerSnapped => isSnapped;

    public void ResolveDependencies(CarwashRewarded resolver) => base.ResolveDependencies((T)resolver);

    public void SetPoint(SceneObject target) => Position = target.Position with { Y = Height };

    public void SetClosed() => HideZone(Object);

    protected override void OnZoneWaitComplete() => Effect.OpenPopup();
}
