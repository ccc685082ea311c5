namespace _Game.Scripts;

/// <summary>Hires the first who brings paper to the toilets.</summary>
public sealed class ToiletWorkerOfferPopup : HireableWorkerPopup
{
    public override string ConfigKey => RewardedPopupKeys.ToiletWorker;
}
