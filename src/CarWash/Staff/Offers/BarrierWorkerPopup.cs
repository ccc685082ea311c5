namespace _Game.Scripts;

public sealed class BarrierWorkerPopup : HireableWorkerPopup
{
    public override string ConfigKey => RewardedPopupKeys.BarrierWorker;
}
