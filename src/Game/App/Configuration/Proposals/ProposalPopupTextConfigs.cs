namespace _Game.Scripts;

/// <summary>Texts that replace those of a proposal.</summary>
public class ProposalPopupTextConfigs
{
    public string? header;
    public List<ProposePopUpSettings.ProposeDescriptionContainer>? descriptions;
}

public partial class ProposePopUpSettings
{
    /// <summary>One line of a proposal with the edge length of its icon.</summary>
    public class ProposeDescriptionContainer
    {
        public string? sprite;
        public string? text;
        public float size = 114;
    }
}
