/*
 * Starts the interstitial timer only after the target building is unlocked: Resolve calls Begin at
 * once if it already is, otherwise Begin waits on onUnlocked.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.Managers;

namespace PlovikStudio.Ads.InterstitialSystem;

/// <summary>Time counts once a certain building of the scene is bought.</summary>
public abstract class LateInterstitialHandler(Building targetBuilding) : InterstitialHandler
{
    protected override void Resolve()
    {
        if (BuildingUniqueKeyConnection.IsBuildingUnlocked(targetBuilding.buildingItem.id)) Begin();
        else targetBuilding.onUnlocked.Add(Begin);
    }

    void Begin()
    {
        // Ends the wait, so a later unlock event can't subscribe the timer again.
        targetBuilding.onUnlocked.Remove(Begin);
        PersistManager.Instance.CanShowInter = true;
        SubscribeTimer();
    }
}
