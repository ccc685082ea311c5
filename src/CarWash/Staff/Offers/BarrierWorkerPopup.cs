namespace _Game.Scripts;

/// <summary>Hires somebody who opens a barrier.</summary>
public sealed class BarrierWorkerPopup : HireableWorkerPopup
{
    public override string ConfigKey => RewardedPopupKeys.BarrierWorker;
}
