/*
 * Slides the closed parts out and the new ones in when the base class starts TweenActivation on
 * the purchase; a section that loads already bought is switched over without this show.
 */
using _Game.Scripts.CarWashSystems.Sections.Abstracts;

namespace _Game.Scripts.CarWashSystems.Sections;

/// <summary>The part of the yard where cars wash themselves. What closed it slides away, and what it has comes the same way.</summary>
public sealed class AutoWashingSection : ServiceSection
{
    const float SlideSeconds = 1;

    static readonly Vector3 SlideOffset = new(0, 0, -50);
    static readonly Wait ArrivalWait = Wait.Seconds(0.35f);

    public AutoWashingService initialAutoWashingService = null!;

    protected override void BindServices() => initialAutoWashingService.BuildingLoaded(building);

    protected override IEnumerator TweenActivation()
    {
        foreach (var part in lockedTransforms) part.LocalMoveTo(part.LocalPosition + SlideOffset, SlideSeconds).Ease(Ease.InOutSine);
        yield return ArrivalWait;
        Tween slide = default;
        foreach (var part in unlockedTransforms)
        {
            part.Active = true;
            slide = part.LocalMoveTo(part.LocalPosition, SlideSeconds).From(part.LocalPosition + SlideOffset).Ease(Ease.InOutSine);
        }
        // The slides all start in one frame and last equally long, so waiting for the last covers
        // them; the closed parts, 0.35 seconds ahead, have stopped by then too.
        yield return slide;
        foreach (var part in lockedTransforms) part.Active = false;
        nitroKeySpawner.SpawnKey();
    }
}
