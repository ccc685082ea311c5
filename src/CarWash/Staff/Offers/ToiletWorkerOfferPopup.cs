namespace _Game.Scripts;

public sealed class ToiletWorkerOfferPopup : HireableWorkerPopup
{
    public override string ConfigKey => RewardedPopupKeys.ToiletWorker;
}
