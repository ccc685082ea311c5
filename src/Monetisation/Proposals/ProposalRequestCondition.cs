namespace _Game.Scripts;

/// <summary>Must hold for a proposal to open.</summary>
public abstract class ProposalRequestCondition
{
    public abstract bool ProcessRequest();
}
