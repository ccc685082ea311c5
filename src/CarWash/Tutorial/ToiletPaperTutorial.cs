using _Game.Scripts.CarWashSystems.Sections;
using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace _Game.Scripts;

/// <summary>The step in which the player carries paper to the new toilets.</summary>
public sealed class ToiletPaperTutorial() : CarWashTutorialStep("toilet_paper_tutorial")
{
    const float ArrowHeight = 1;

    public ToiletSection toiletSection = null!;
    public ToiletPaperGenerator toiletPaperGenerator = null!;

    /// <summary>The toilets that still wait for paper.</summary>
    public List<Toilet> toilets = [];

    /// <summary>The player's hands, with which he carries paper.</summary>
    public CarWashPlayerStacker hands = null!;

    SceneObject? _goal;

    public override void ResolveDependencies(CarWashOnboarding onboarding)
    {
        base.ResolveDependencies(onboarding);
        toiletSection.OnSectionLoaded += OnSectionLoaded;
    }

    public override void StartTutorial()
    {
        toiletSection.onOpeningTweenCompleted.Remove(StartTutorial);
        if (IsSaved)
        {
            IsCompleted = true;
            return;
        }
        foreach (var toilet in toilets)
            if (toilet.CurrentState == Storage.State.Full) toilet.SetToiletPaperEmpty();
        foreach (var toilet in toilets) toilet.onToiletPaperAdded += OnToiletPaperAdded;
        hands.onItemAdded += OnPaperTaken;
        SceneManager.WhenLeft(_ => hands.onItemAdded -= OnPaperTaken); // they outlive the scene
        LeadOn(showWithCamera: true);
    }

    void OnSectionLoaded()
    {
        toiletSection.OnSectionLoaded -= OnSectionLoaded;
        if (toiletSection.IsUnlocked) StartTutorial();
        else toiletSection.onOpeningTweenCompleted.Add(StartTutorial);
    }

    void OnPaperTaken() => LeadOn(showWithCamera: !IsSaved);

    void OnToiletPaperAdded(Toilet toilet)
    {
        toilet.onToiletPaperAdded -= OnToiletPaperAdded;
        toilets.Remove(toilet);
        Save();
        LeadOn(showWithCamera: false);
    }

    /// <summary>Leads the player to the paper while his hands are empty, and with paper to the next toilet.</summary>
    void LeadOn(bool showWithCamera)
    {
        if (toilets.Count == 0)
        {
            if (_goal) Arrow.FinishForTargetTutorial(_goal);
            hands.onItemAdded -= OnPaperTaken;
            Complete();
            return;
        }
        var next = hands.IsHolding ? toilets[0].toiletPaperZone.Object : toiletPaperGenerator.toiletPaperZone.Object;
        if (next == Arrow.Target) return; // one more roll in hand
        if (_goal) Arrow.FinishForTargetTutorial(_goal);
        _goal = next;
        Arrow.StartTutorialTarget(next, ArrowHeight, showWithCamera);
    }
}
