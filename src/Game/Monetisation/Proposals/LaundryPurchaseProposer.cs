using Quenvar.Content;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Opens the windows that offer something from the store. Lives in the managers scene; whoever has an offer asks it.</summary>
public sealed class LaundryPurchaseProposer : Component
{
    public PetProposalPopup petProposalPopup = null!;

    /// <summary>Opens the offer at once, because the player asked for it.</summary>
    public void ForceShowingProposal(string offerKey)
    {
        if (Products.Find(offerKey) is not { } product)
        {
            Log.Error($"OfferPrize not found with key: {offerKey}");
            return;
        }
        petProposalPopup.SetProposal(product);
        petProposalPopup.OpenProposal();
    }
}
