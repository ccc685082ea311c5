/*
 * Leads the player from the paper generator to the toilets, one arrow at a time. It waits for the
 * section to load and, if that is still locked, for its opening tween. StartTutorial then points
 * at the generator, or straight at the toilets if the player already holds something. The toilets
 * list shrinks with each delivery, and the tutorial completes when it is empty.
 */
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;
using _Game.Scripts.CarWashSystems.Sections;
using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace _Game.Scripts;

/// <summary>Carry paper to the new toilets.</summary>
public sealed class ToiletPaperTutorial() : CarWashTutorial("toilet_paper_tutorial")
{
    const float ArrowHeight = 1;

    public ToiletSection toiletSection = null!;
    public ToiletPaperGenerator toiletPaperGenerator = null!;

    /// <summary>Those that still wait for paper.</summary>
    public List<Toilet> toilets = [];

    CarWashPlayerStacker _carWashPlayerStacker = null!;

    public override void ResolveDependencies(CarWashOnboarding onboarding)
    {
        base.ResolveDependencies(onboarding);
        _carWashPlayerStacker = GameManager.Instance.GetPlayerBrain<CarwashPlayerBrain>(SceneType.Carwash).FindInChildren<CarWashPlayerStacker>(inactive: true)!;
        toiletSection.OnSectionLoaded += OnSectionLoaded;
    }

    public override void StartTutorial()
    {
        // Added only when the section was still locked; taken off so that the tutorial does not
        // start a second time.
        toiletSection.onOpeningTweenCompleted.Remove(StartTutorial);
        if (IsSaved)
        {
            IsCompleted = true;
            return;
        }
        // A full toilet is emptied so that the player has something to refill.
        foreach (var toilet in toilets)
            if (toilet.CurrentState == PlovikStudio.ArcadeIdleSystem.Storages.Storage.State.Full) toilet.SetToiletPaperEmpty();
        if (_carWashPlayerStacker.IsHolding)
        {
            PointAtToilets();
            return;
        }
        Arrow.StartTutorialTarget(toiletPaperGenerator.toiletPaperZone.Object, ArrowHeight, showWithCamera: true);
        _carWashPlayerStacker.onItemAdded += OnPaperTaken;
    }

    void OnSectionLoaded()
    {
        toiletSection.OnSectionLoaded -= OnSectionLoaded;
        if (toiletSection.IsUnlocked) StartTutorial();
        else toiletSection.onOpeningTweenCompleted.Add(StartTutorial);
    }

    void OnPaperTaken()
    {
        _carWashPlayerStacker.onItemAdded -= OnPaperTaken;
        Arrow.FinishForTargetTutorial(toiletPaperGenerator.toiletPaperZone.Object);
        PointAtToilets();
    }

    void PointAtToilets()
    {
        // Listens to all of them, since the player may fill another toilet than the one pointed
        // at.
        foreach (var toilet in toilets) toilet.onToiletPaperAdded += OnToiletPaperAdded;
        PointAtFirst(showWithCamera: true);
    }

    void OnToiletPaperAdded(Toilet toilet)
    {
        toilet.onToiletPaperAdded -= OnToiletPaperAdded;
        Arrow.FinishForTargetTutorial(toilet.toiletPaperZone.Object);
        toilets.Remove(toilet);
        // Saved from the first delivery on. With three toilets, the first one saves and moves the
        // arrow to the next of the remaining two; the third completes.
        Save();
        if (toilets.Count > 0) PointAtFirst(showWithCamera: false);
        else Complete();
    }

    /// <summary>
    /// Needs at least one toilet in the list.
    /// </summary>
    void PointAtFirst(bool showWithCamera) => Arrow.StartTutorialTarget(toilets[0].toiletPaperZone.Object, ArrowHeight, showWithCamera);
}
