namespace _Game.Scripts;

/// <summary>The zone of a boost, wherever it appears.</summary>
public interface IRewardedZone : IHasTransform
{
    bool IsPlayerSnapped { get; }

    void ResolveDependencies(CarwashRewarded resolver);

    /// <summary>Moves the zone to where the boost shall appear.</summary>
    void SetPoint(SceneObject target);

    void TweenOpen();

    void TweenClosed();

    void SetClosed();
}
