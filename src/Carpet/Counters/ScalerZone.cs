/*
 * Turns the player's trigger contacts into alternating activations and deactivations, with
 * isZoneActivated as the guard, and tells listeners while the model changes its size.
 */
namespace _Game.Scripts.Carpet;

/// <summary>A zone on the floor that grows while the player stands in it. Hears its own contacts.</summary>
public sealed class ScalerZone : Component
{
    const float ScaleSeconds = 0.3f;

    public SceneObject model = null!;
    public Vector3 activatedScale, deActivatedScale;
    public Action? OnActivated, OnDeActivated;
    public bool isZoneActivated;

    protected override void OnTriggerStay(Collider other)
    {
        // Stay repeats while the player is inside, so the flag lets only the first contact
        // through.
        if (!isZoneActivated && other.Object.Tag == PlayerCharacter.PlayerTag) Activate();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (isZoneActivated && other.Object.Tag == PlayerCharacter.PlayerTag) DeActivate();
    }

    void Activate()
    {
        // Ends a scaling still under way, which would otherwise compete with the new one.
        Tweens.Kill(model);
        isZoneActivated = true;
        OnActivated.Raise();
        model.ScaleTo(activatedScale, ScaleSeconds).Ease(Ease.OutBack);
    }

    void DeActivate()
    {
        Tweens.Kill(model);
        model.ScaleTo(deActivatedScale, ScaleSeconds).Ease(Ease.InBack);
        // Cleared before the event, so listeners already read the new state.
        isZoneActivated = false;
        OnDeActivated.Raise();
    }
}
