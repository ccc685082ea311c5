namespace _Game.Scripts;

/// <summary>Proposals for those who come to a business, by its key.</summary>
public class MapOpenProposalConfigs
{
    public bool isActive = true;
    public OrderedDictionary<string, List<string>> mapProposals = [];
}
