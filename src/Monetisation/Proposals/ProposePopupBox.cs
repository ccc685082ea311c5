using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>What the window says that proposes one product. A row of the content.</summary>
public sealed class ProposePopupBox
{
    public required ProductIDContainer productIDContainer;
    public string header = "";

    public Picture? icon;

    /// <summary>Place of the proposal's icon, seen from the middle of its sky.</summary>
    public Vector2 rectPosition;

    public Vector2 rectSize = new(400);
    public List<ProposeDescriptionContainer> descriptions = [];
    public ProposePopUpSettings.ProposalType proposalType;

    /// <summary>Conditions that must all hold for the proposal to open.</summary>
    public ProposalRequestCondition[] conditions = [];

    /// <summary>Takes over the texts of the configuration, as far as it has any.</summary>
    public void SetConfigs(ProposalPopupTextConfigs configs)
    {
        header = configs.header ?? header;
        descriptions = configs.descriptions ?? descriptions;
    }
}
