namespace _Game.Scripts;

/// <summary>
/// Proposes something to those who come to a business within a minute of the start, or of the business before; but not in the very first run.
/// </summary>
public sealed class MapOpenProposalHandler : IProposalHandler
{
    const float MaxSecondsSinceLastArrival = 60;

    LaundryPurchaseProposer _proposer = null!;
    double _lastArrivalTime;

    static MapOpenProposalConfigs Configs => LaundryRemoteConfig.Current.mapOpenProposalConfigs;

    public void ResolveDependencies(LaundryPurchaseProposer proposer)
    {
        _proposer = proposer;
        if (Configs.isActive) SceneController.onSceneStarted += OnSceneStarted;
    }

    void OnSceneStarted(SceneType scene)
    {
        bool isFirstRun = ApplicationBehaviour.OpenCount <= 1;
        if (isFirstRun || !SceneManager.Instance.sceneContainers.TryGetValue(scene, out var container)) return;
        if (Clock.GameTime - _lastArrivalTime > MaxSecondsSinceLastArrival) return;
        _lastArrivalTime = Clock.GameTime;
        if (Configs.mapProposals.TryGetValue(container.sceneKey, out var offers)) _proposer.Request(offers, IAPTriggerEventKeys.MapOpen);
    }
}
