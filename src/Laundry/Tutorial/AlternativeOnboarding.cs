namespace PlovikStudio.ArcadeIdleSystem.Utils.AlternativeOnboarding;

/// <summary>One step: shown until something is brought to its storage or taken from it. Its control switches it on and off.</summary>
public sealed class AlternativeOnboarding : Component
{
    public OnBoardingControl control = null!;
    public Storage storage = null!;
    public bool isBringing;

    protected override void OnEnable()
    {
        if (isBringing) storage.onAddItem.Add(OnMoved);
        else storage.onTakeItem.Add(OnMoved);
    }

    protected override void OnDisable()
    {
        storage.onAddItem.Remove(OnMoved);
        storage.onTakeItem.Remove(OnMoved);
    }

    void OnMoved(Items.ResourceItem? piece) => control.OnboardingDoneAndStart();
}
