using System.Diagnostics.CodeAnalysis;
using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>All that can be proposed.</summary>
public sealed class ProposePopUpSettings
{
    /// <summary>Which window shows a proposal. The ones of the car wash live in its scene.</summary>
    public enum ProposalType { Default, Pet, Carwash, InsideCarwash }

    /// <summary>One for each product.</summary>
    public List<ProposePopupBox> proposalContainer = [];

    public bool TryGetProposePopupContainer(string productID, [NotNullWhen(true)] out ProposePopupBox? box)
    {
        box = proposalContainer.Find(box => box.productIDContainer.productId == productID);
        return box is not null;
    }
}

/// <summary>What the window says that proposes one product. A row of the content.</summary>
public sealed class ProposePopupBox
{
    public required ProductIDContainer productIDContainer;
    public string header = "";

    public Picture? icon;

    /// <summary>Of the icon, seen from the middle of its sky.</summary>
    public Vector2 rectPosition;

    public Vector2 rectSize = new(400);
    public List<ProposeDescriptionContainer> descriptions = [];
    public ProposePopUpSettings.ProposalType proposalType;

    /// <summary>All must hold for it to open.</summary>
    public ProposalRequestCondition[] conditions = [];

    /// <summary>Takes over the texts of the configuration, as far as it has any.</summary>
    public void SetConfigs(ProposalPopupTextConfigs configs)
    {
        header = configs.header ?? header;
        descriptions = configs.descriptions ?? descriptions;
    }
}
