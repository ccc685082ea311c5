using _Game.Scripts.CarWashSystems.CarBarrierSystem;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what brings about the car wash's own offers, whoever sells them, and the window that proposes them.</summary>
static class CarWashPackBuilder
{
    /// <summary>Adds the packs that hire workers for the yard when they are bought.</summary>
    public static void Add(SceneObject yard, CarWashWorkerManager staff)
    {
        AddFulfilment<WorkerPack>(yard, "auto_gang", it =>
        {
            it.carWashWorkerManager = staff;
            it.buyEffect = yard.AddEmpty("Hired", default).AddBurst(ParticleLooks.Gleam, 30);
        });
        AddFulfilment<StarterPack>(yard, "starter_pack", it =>
            yard.Scene.WhenBuilt(() => it.barriers = [.. yard.FindAllInChildren<CarBarrier>(includesInactive: true)]));
    }

    /// <summary>Adds what brings about the purchases of one offer.</summary>
    public static T AddFulfilment<T>(SceneObject host, string offerKey, Action<T>? setFields = null) where T : PurchaseFulfilment, new() =>
        host.Add<T>(it =>
        {
            it.offerPrize = FindPrize(offerKey);
            it.cameras = BusinessBuilder.Shared.cameraHandler;
            setFields?.Invoke(it);
        });

    /// <summary>Adds the window in which the car wash makes its offers.</summary>
    public static CarwashProposalSetter AddProposals(SceneObject yard) => Scenes.Create("Proposals", yard, made =>
    {
        var proposer = BusinessBuilder.Shared.laundryPurchaseProposer;
        var window = ProposalWindows.Add("Proposal", made, proposer);
        return made.Add<CarwashProposalSetter>(it =>
        {
            it.proposer = proposer;
            it.carwashProposals =
            [
                .. from box in proposer.ProposePopUpSettings.proposalContainer
                   where box.proposalType == ProposePopUpSettings.ProposalType.InsideCarwash
                   select new CarwashProposal(box, window),
            ];
        });
    });

    public static CarwashOfferPrize FindPrize(string offerKey) => (CarwashOfferPrize)BusinessBuilder.Shared.offerPrizeSettings.Of(offerKey);
}
