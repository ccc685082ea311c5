using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Monetisation;

/// <summary>Times the ads of a scene in which they only come once a certain building is bought.</summary>
public abstract class InterstitialAfterPurchaseHandler(Building targetBuilding) : InterstitialHandler
{
    /// <summary>Seconds from the purchase of the building to the first ad, if a present comes with it.</summary>
    protected abstract float FirstDelay { get; }

    protected override void Resolve()
    {
        if (BuildingUniqueKeyConnection.IsBuildingUnlocked(targetBuilding.buildingItem.id)) Begin();
        else targetBuilding.onUnlocked.Add(OnBought);
    }

    void OnBought()
    {
        targetBuilding.onUnlocked.Remove(OnBought);
        Begin();
        if (AdsManager.HasInterPopUp) SetLeftTime(FirstDelay);
    }

    void Begin()
    {
        PersistManager.Instance.CanShowInter = true;
        SubscribeTimer();
    }
}
