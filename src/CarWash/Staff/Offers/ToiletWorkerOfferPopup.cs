namespace _Game.Scripts;

/// <summary>Hires the first worker who brings paper to the toilets.</summary>
public sealed class ToiletWorkerOfferPopup : HireableWorkerPopup
{
    public override string ConfigKey => RewardedPopupKeys.ToiletWorker;
}
