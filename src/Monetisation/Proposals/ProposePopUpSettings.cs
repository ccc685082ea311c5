using System.Diagnostics.CodeAnalysis;

namespace _Game.Scripts;

/// <summary>All proposals, with what their windows say.</summary>
public sealed class ProposePopUpSettings
{
    /// <summary>Which window shows a proposal. The ones of the car wash live in its scene.</summary>
    public enum ProposalType { Default, Pet, Carwash, InsideCarwash }

    /// <summary>What the windows say, one entry for each product.</summary>
    public List<ProposePopupBox> proposalContainer = [];

    public bool TryGetProposePopupContainer(string productID, [NotNullWhen(true)] out ProposePopupBox? box)
    {
        box = proposalContainer.Find(box => box.productIDContainer.productId == productID);
        return box is not null;
    }
}
