namespace Quenvar.World;

/// <summary>When a building comes on offer, and what it offers once it is bought. Owned by the building.</summary>
sealed class BuildingOffer(Building building)
{
    const float MaxBlendSeconds = 5, OrderDelay = 0.2f, TutorialFocusSeconds = 0.8f;

    public bool MeetsRequirements
    {
        get
        {
            building.Init();
            if (building.persistData.available) return true;
            foreach (var required in building.requireBuildings)
            {
                required.Init();
                if (!required.persistData.unlocked) return false;
            }
            return true;
        }
    }

    /// <summary>Offers the building once the camera looks there, or soon if the camera never arrives.</summary>
    public void Show(BuildingFeedbacks feedbacks)
    {
        feedbacks.ShowArrowAndCamTransition(building.LockedTransform, building.LockedTransform, MakeAvailableOnce, IsSold);
        CoroutineExecuter.InvokeDelayedInGame(building, MaxBlendSeconds, MakeAvailableOnce);
    }

    /// <summary>Offers the building while a camera of its own looks there.</summary>
    public void OfferInTutorial() => building.cameras.ShowOffer(building.LockedTransform, TutorialFocusSeconds, building.MakeAvailable, IsSold);

    /// <summary>Offers the next building in order, if the configuration asks for an order.</summary>
    public void OfferNextInOrder()
    {
        if (!LaundryRemoteConfig.Current.isSecondMachinesOrdered || building.nextAvailableBuildings is not [var follower, ..]
            || !building.Object.IsActiveInScene)
            return;
        CoroutineExecuter.InvokeDelayedInGame(building, OrderDelay, () =>
        {
            follower.Init();
            if (!follower.persistData.available) follower.MakeAvailable(isLastInList: true, building.buildingFeedbacks);
        });
    }

    bool IsSold() => building.IsUnlocked;

    void MakeAvailableOnce()
    {
        if (!building.persistData.available) building.MakeAvailable();
    }
}
