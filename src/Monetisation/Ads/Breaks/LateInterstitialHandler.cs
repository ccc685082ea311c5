namespace PlovikStudio.Ads.InterstitialSystem;

/// <summary>Time counts once a certain building of the scene is bought.</summary>
public abstract class LateInterstitialHandler(Building targetBuilding) : InterstitialHandler
{
    /// <summary>Seconds from the purchase to the first one, if a present comes with it.</summary>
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
