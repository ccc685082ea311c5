namespace _Game.Scripts;

/// <summary>Texts that replace those of a proposal.</summary>
public class ProposalPopupTextConfigs
{
    public string? header;
    public List<ProposeDescriptionContainer>? descriptions;
}
