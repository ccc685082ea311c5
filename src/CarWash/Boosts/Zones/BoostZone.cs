/*
 * Adapts a zone written for one class of boost to IRewardedZone, so that its users needn't know
 * that class.
 */
namespace Quenvar.CarWash;

/// <summary>The zone of a boost that comes and goes.</summary>
public abstract class BoostZone<T> : CarwashRewardedZone<T>, IRewardedZone where T : CarwashRewarded
{
    const float ZoneHeight = 0.15f;

    public SceneObject Transform => Object;
    public bool IsPlayerSnapped => isSnapped;

    /// <summary>
    /// Throws if the boost is not a T, so zone and boost must be paired correctly.
    /// </summary>
    public void ResolveDependencies(CarwashRewarded resolver) => base.ResolveDependencies((T)resolver);

    public void SetPoint(SceneObject target) => Position = target.Position with { Y = ZoneHeight };

    public void SetClosed() => HideZone(Object);

    protected override void OnZoneWaitComplete() => Effect.OpenPopup();
}
