/*
 * Takes a building from waiting on its requirements to an open buy zone. CheckRequirements reads
 * the records of the required buildings, and CheckNextBuildings offers the following ones.
 * MakeAvailable opens the zone at once or sends the camera there first. These paths meet in
 * SetAvailable, which tests the requirements again, writes the record, refreshes the zone, saves
 * and raises onSetAvailable.
 */
using _Game.Scripts;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

// When a building is on offer.
public partial class Building
{
    const float LongestBlend = 5, OrderDelay = 0.2f, TutorialFocus = 0.8f, TutorialDistance = 35;
    const int TutorialPriority = 25;

    /// <summary>Whether all that it requires is bought. Unless only asked, it is then offered, too.</summary>
    public bool CheckRequirements(bool returnValue)
    {
        try
        {
            Init();
            // Returns before the offer below, so a building without requirements isn't offered
            // here even when returnValue is false.
            if (persistData.available || requireBuildings.Count == 0) return true;
            foreach (var required in requireBuildings)
            {
                // The required building may not have been created yet; without Init its record
                // would still hold defaults.
                required.Init();
                if (!required.persistData.unlocked) return false;
            }
            if (!returnValue) MakeAvailable(isLastInList: true, buildingFeedbacks);
            return true;
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Checking what {this} requires");
            return false;
        }
    }

    public void CheckNextBuildings()
    {
        for (int i = 0; i < nextBuildings.Count; i++)
        {
            var next = nextBuildings[i];
            if (next.CheckRequirements(returnValue: true) && !next.persistData.available)
                next.MakeAvailable(isLastInList: i == nextBuildings.Count - 1, buildingFeedbacks);
        }
    }

    /// <summary>Offers it once the camera looks there, or soon if the camera never arrives.</summary>
    public void MakeAvailable(bool isLastInList, BuildingFeedbacks? feedbacks)
    {
        if (!isLastInList || feedbacks == null || !Object.ActiveInScene)
        {
            SetAvailable();
            return;
        }
        feedbacks.ShowArrowAndCamTransition(LockedTransform, LockedTransform, OfferOnce);
        // Camera and timer both call OfferOnce. Whichever comes second finds the record available
        // and does nothing, so the sound and the event don't come twice.
        CoroutineExecuter.InvokeDelayedInGame(this, LongestBlend, OfferOnce);
    }

    public void MakeAvailable()
    {
        SetAvailable();
        if (SoundManager.Instance) SoundManager.Instance.PlaySound(SoundType.MakeAvailable);
    }

    /// <summary>Opens the buy zone, if all that the building requires is bought.</summary>
    public void SetAvailable()
    {
        // Must ask with true: false could lead back through MakeAvailable into this method without
        // end.
        if (!CheckRequirements(returnValue: true)) return;
        // The follower is tested after the delay, as it may have been offered in the meantime.
        if (GameManager.configs.isSecondMachinesOrdered && nextAvailableBuildings is [var follower, ..] && Object.ActiveInScene)
            CoroutineExecuter.InvokeDelayedInGame(this, OrderDelay, () =>
            {
                follower.Init();
                if (!follower.persistData.available) follower.MakeAvailable(isLastInList: true, buildingFeedbacks);
            });
        // Set before UpdateZones, which treats the zone as closed while the record isn't
        // available.
        isAvailable = persistData.available = true;
        if (dropZone) dropZone.ToggleGroups(ShowSeconds);
        UpdateZones();
        SaveData();
        onSetAvailable.Raise();
    }

    public void MakeBuildingAvailableWithCamera()
    {
        Init();
        // Recorded before the camera moves. CheckRequirements then returns true at once, so the
        // later MakeAvailable opens the zone whatever is required.
        persistData.available = true;
        SaveData();
        var camera = GameManager.Instance.CameraHandler.GetSampleCamera(LockedTransform);
        camera.FollowOffset = null;
        camera.Distance = TutorialDistance;
        GameManager.Instance.CameraHandler.ShowObject(camera, TutorialFocus, TutorialPriority, onCameraBlendComplete: MakeAvailable);
    }

    void OfferOnce()
    {
        if (!persistData.available) MakeAvailable();
    }
}
