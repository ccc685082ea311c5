namespace _Game.Scripts;

/// <summary>Removes a hint of the first tutorial if the configuration wants fewer of them. Its owner tells it when the tutorial ends.</summary>
public sealed class OnBoardCanvasHandler : Component
{
    public enum ShowCondition { NoCondition, DestroyAfterTutorial, JustFirstOne }

    /// <summary>The hint to remove; the own object unless it is set.</summary>
    public SceneObject? targetObject;

    public ShowCondition currentCondition;
    public bool isFirst;

    public void DestroyTarget()
    {
        if (currentCondition == ShowCondition.DestroyAfterTutorial) Remove();
    }

    protected override void OnStart()
    {
        currentCondition = (ShowCondition)LaundryRemoteConfig.Current.onboardingCanvasShowCondition;
        if (currentCondition == ShowCondition.JustFirstOne && !isFirst) Remove();
        else if (PersistManager.Instance.IsOnboardingDone) DestroyTarget();
    }

    void Remove() => Scenes.Destroy(targetObject ? targetObject : Object);
}
