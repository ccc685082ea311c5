namespace _Game.Scripts;

/// <summary>The laundry has room for more workers.</summary>
public sealed class LaundryWorkerCondition : ProposalRequestCondition
{
    public override bool ProcessRequest() => !AdditionalWorkerHandler.IsAllWorkersBought;
}
