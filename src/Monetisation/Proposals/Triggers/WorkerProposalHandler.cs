namespace _Game.Scripts;

/// <summary>Proposes something when the player has hired the last worker of a kind that comes in packs and closed the window for it.</summary>
public sealed class WorkerProposalHandler : IProposalHandler
{
    LaundryPurchaseProposer _proposer = null!;
    Popup? _popup;

    static WorkerProposalConfigs Configs => LaundryRemoteConfig.Current.workerProposalConfigs;

    public void ResolveDependencies(LaundryPurchaseProposer proposer)
    {
        _proposer = proposer;
        if (Configs.isActive) IdleInventory.onCharacterUnlock += OnCharacterUnlock;
    }

    void OnCharacterUnlock(CharacterItem character)
    {
        if (IdleInventory.GetCharacterShopItem(character) is not { ComesInPacks: true, IsMax: true }) return;
        // Somebody can be hired before his scene has come to life.
        var scene = SceneController.Instance;
        if (!scene || !scene.HiringWindow) return;
        StopWaiting();
        _popup = scene.HiringWindow;
        _popup.onDidHide += InvokeWorkerProposals;
    }

    void InvokeWorkerProposals()
    {
        StopWaiting();
        _proposer.RequestAfter(Configs.delay, Configs.proposals, IAPTriggerEventKeys.WorkerPopupClose);
    }

    void StopWaiting()
    {
        if (_popup) _popup.onDidHide -= InvokeWorkerProposals;
        _popup = null;
    }
}
