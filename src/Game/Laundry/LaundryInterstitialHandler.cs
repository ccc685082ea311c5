/*
 * Keeps the interstitial timer from starting until the given building is unlocked, and from
 * ticking until the onboarding is done.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.Managers;

namespace PlovikStudio.Ads.InterstitialSystem;

/// <summary>Lets the player learn the laundry and buy a certain building before time counts.</summary>
public sealed class LaundryInterstitialHandler(Building targetBuilding) : InterstitialHandler
{
    protected override float Period => GameManager.configs.interstitialFrequency;

    protected override void Resolve()
    {
        if (BuildingUniqueKeyConnection.IsBuildingUnlocked(targetBuilding.buildingItem.id)) Begin();
        else targetBuilding.onUnlocked.Add(Begin);
    }

    protected override void Tick()
    {
        if (PersistManager.Instance.IsOnboardingDone) base.Tick();
    }

    void Begin()
    {
        // Begin also runs straight from Resolve, when nothing was added; after an unlock, removing
        // it keeps a second raise from subscribing the timer again.
        targetBuilding.onUnlocked.Remove(Begin);
        PersistManager.Instance.CanShowInter = true;
        SubscribeTimer();
    }
}
