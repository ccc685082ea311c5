namespace _Game.Scripts;

/// <summary>Proposes something to those who come to a business in the first minute of a run, but not on the very first day.</summary>
public sealed class MapOpenProposalHandler : IProposalHandler
{
    const float MaxSecondsSinceLastOpen = 60;

    LaundryPurchaseProposer _proposer = null!;
    double _lastOpenTime;

    static MapOpenProposalConfigs Configs => LaundryRemoteConfig.Current.mapOpenProposalConfigs;

    public void ResolveDependencies(LaundryPurchaseProposer proposer)
    {
        _proposer = proposer;
        if (Configs.isActive) SceneController.onSceneStarted += OnSceneStarted;
    }

    void OnSceneStarted(SceneType scene)
    {
        if (ApplicationBehaviour.OpenCount <= 1 || !SceneManager.Instance.sceneContainers.TryGetValue(scene, out var container)) return;
        if (_lastOpenTime < Clock.GameTime - MaxSecondsSinceLastOpen) return;
        _lastOpenTime = Clock.GameTime;
        if (Configs.mapProposals.TryGetValue(container.sceneKey, out var offers)) _proposer.Request(offers, IAPTriggerEventKeys.MapOpen);
    }
}
