namespace _Game.Scripts;

/// <summary>Proposals when a map opens, by map.</summary>
public class MapOpenProposalConfigs
{
    public bool isActive = true;
    public OrderedDictionary<string, List<string>> mapProposals = [];
}
