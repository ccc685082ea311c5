namespace _Game.Scripts;

/// <summary>
/// A tutorial in numbered steps, of which one runs at a time and none comes back. Belongs to the scene it teaches, whose events drive it.
/// A tutorial that was begun and left counts as learnt at the next start.
/// </summary>
public class EasyTutorial : Singleton<EasyTutorial>
{
    /// <summary>What is saved of a tutorial.</summary>
    public sealed class TutorialData
    {
        /// <summary>The step of the tutorial that was started last; -1 before the first.</summary>
        public int activeTutorialCount = -1;

        public bool isTutorialCompleted;
    }

    public TutorialData tutorialData = new();

    /// <summary>Points at what a step of the tutorial is about.</summary>
    public TutorialArrowController tutorialArrowController = null!;

    readonly DelayedSave _save;

    public EasyTutorial()
    {
        dontDestroy = false;
        _save = new(Write);
    }

    /// <summary>Name of the tutorial's record and its file.</summary>
    public virtual string DataKey => "ShoeTutorial2";

    /// <summary>Whether a step of the tutorial runs.</summary>
    public bool IsTeaching { get; private set; }

    public int ActiveTutorialCount
    {
        get => tutorialData.activeTutorialCount;
        set
        {
            tutorialData.activeTutorialCount = value;
            SaveData();
        }
    }

    public bool IsTutorialCompleted
    {
        get => tutorialData.isTutorialCompleted;
        set
        {
            tutorialData.isTutorialCompleted = value;
            SaveData();
        }
    }

    /// <summary>Starts a step of the tutorial. False if it or a later one was started before, while another runs, and once all is learnt.</summary>
    public virtual bool StartTutorialTarget(int step)
    {
        if (IsTutorialCompleted || IsTeaching || ActiveTutorialCount >= step) return false;
        IsTeaching = true;
        ActiveTutorialCount = step;
        return true;
    }

    /// <summary>Ends a step of the tutorial. False if it isn't the one that runs.</summary>
    public bool FinishForTargetTutorial(int step)
    {
        if (!IsTeaching || step != ActiveTutorialCount) return false;
        IsTeaching = false;
        return true;
    }

    public void StopActiveTutorial() => IsTeaching = false;

    public void LoadData() => tutorialData = SaveStore.LoadSafely(DataKey, DataKey, new TutorialData());

    /// <summary>Saves the tutorial. Several changes within the delay are written once.</summary>
    public void SaveData() => _save.Request();

    protected override void OnCreate()
    {
        base.OnCreate();
        LoadData();
        if (!IsTutorialCompleted && ActiveTutorialCount != -1) IsTutorialCompleted = true;
    }

    void Write() => SavedRecords.Save(DataKey, tutorialData);
}
