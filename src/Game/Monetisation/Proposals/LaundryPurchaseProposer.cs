using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Opens the windows that offer something from the store. Lives in the managers scene; whoever has an offer asks it.</summary>
public sealed class LaundryPurchaseProposer : Component
{
    public PetProposalPopup petProposalPopup = null!;

    /// <summary>Opens the offer at once, because the player asked for it.</summary>
    /// <param name="offerKey">Names what is offered.</param>
    /// <param name="triggerEventKey">Tells analytics where it was asked for.</param>
    public void ForceShowingProposal(string offerKey, string triggerEventKey)
    {
        if (GameManager.Instance.offerPrizeSettings.Find(offerKey) is not { } prize) return;
        petProposalPopup.SetProposal(prize.basicProductContainer, triggerEventKey);
        petProposalPopup.OpenProposal();
    }
}
