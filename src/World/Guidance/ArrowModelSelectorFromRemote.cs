namespace _Game.Scripts;

/// <summary>Chooses on its first frame which of two arrows the configuration wants; none where an arrow on the screen stands in for them.</summary>
public sealed class ArrowModelSelectorFromRemote : Component
{
    public SceneObject oldModel = null!, newModel = null!;

    protected override void OnStart()
    {
        var state = LaundryRemoteConfig.Current.ArrowOnboardingState;
        oldModel.Active = state == ArrowOnboardingState.Default;
        newModel.Active = state == ArrowOnboardingState.NewModel;
    }
}
