/*
 * Opens the toilets in one of two ways. A section that loads already bought goes through
 * ActivateService, which shows everything at once; a fresh purchase runs TweenActivation, which
 * starts one part per frame and raises its events after the last has grown. Both open the toilets
 * and activate the money spot.
 */
using _Game.Scripts.CarWashSystems.Sections.Abstracts;
using _Game.Scripts.CarWashSystems.ToiletSystem;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace _Game.Scripts.CarWashSystems.Sections;

/// <summary>The part of the yard where drivers use toilets. Its things come one after the other, and its toilets begin without paper.</summary>
public sealed class ToiletSection : ServiceSection
{
    const float ShrinkSeconds = 0.35f, GrowSeconds = 0.45f, SecondsSavedPerPart = 0.003f;

    static readonly Wait ShrinkWait = Wait.Seconds(ShrinkSeconds), GrowWait = Wait.Seconds(GrowSeconds);

    public ToiletParkingService[] toiletParkingServices = [];
    public Toilet[] toilets = [];
    public CurrencyStorage currencyStorage = null!;

    public readonly WiredEvent onOpeningTweenCompleted = new();

    protected override void BindServices()
    {
        foreach (var service in toiletParkingServices) service.BuildingLoaded(building);
    }

    protected override void ActivateService()
    {
        base.ActivateService();
        foreach (var toilet in toilets) toilet.IsOpen = true;
        currencyStorage.Activate();
    }

    protected override IEnumerator TweenActivation()
    {
        for (int i = 0; i < lockedTransforms.Length; i++)
        {
            // Each later part shrinks 0.003 seconds faster: part 0 takes 0.35 seconds, part 10
            // takes 0.32. The time stays above zero for up to 117 parts; the growing below allows
            // 150.
            lockedTransforms[i].PopOut(ShrinkSeconds - SecondsSavedPerPart * i);
            yield return null;
        }
        yield return ShrinkWait;
        for (int i = 0; i < unlockedTransforms.Length; i++)
        {
            unlockedTransforms[i].PopIn(GrowSeconds - SecondsSavedPerPart * i);
            yield return null;
        }
        foreach (var toilet in toilets)
        {
            toilet.IsOpen = true;
            // Only a fresh purchase empties the paper; ActivateService leaves it as it is.
            toilet.SetToiletPaperEmpty();
        }
        yield return GrowWait;
        onOpeningTweenCompleted.Raise();
        onUnlocked.Raise();
        currencyStorage.Activate();
        nitroKeySpawner.SpawnKey();
    }
}
