using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>A lesson in steps, and whether the player has had it. Belongs to the scene it teaches.</summary>
public class EasyTutorial : Singleton<EasyTutorial>
{
    public sealed class TutorialData
    {
        public bool isTutorialCompleted;
    }

    public TutorialData tutorialData = new();

    public EasyTutorial() => dontDestroy = false;

    public virtual string DataKey => "ShoeTutorial2";

    public bool IsTutorialCompleted
    {
        get => tutorialData.isTutorialCompleted;
        set
        {
            tutorialData.isTutorialCompleted = value;
            SaveStore.SaveSafely(DataKey, DataKey, tutorialData);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        tutorialData = SaveStore.LoadSafely(DataKey, DataKey, tutorialData);
    }
}
