/*
 * Sets up the mystery box and ties it to the shared countdown. Add takes the timer from the
 * MenuManager, which must exist by then, and points it at the zone that AddBox builds here.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Zones;
using PlovikStudio.EventBroadcastSystem;
using PlovikStudio.Managers;
using Quenvar.Art;

namespace Quenvar.Places;

/// <summary>The mystery box, which the laundry gives away. Its countdown is a button that all businesses share.</summary>
static class LaundryGifts
{
    public static void Add(RewardOfferManager offers)
    {
        var timer = offers.mysteryTimer = MenuManager.Instance.mysteryTimer;
        timer.rewardPopupZone = AddBox(offers);
        offers.Object.Add<VoidEventListener>(it => it.gameEvent = GameManager.Instance.onOnboardingDone)
            .eventResponse.Add(_ => timer.OnOnboardingDone());
    }

    static RewardPopupZone AddBox(RewardOfferManager offers)
    {
        var place = offers.AddPlace("Mystery box");
        var stand = place.Marker("Stand", OfferProps.Behind, OfferProps.ToReader);
        var model = MysteryBoxModel.Build(stand);
        var lid = stand.Add<MysteryBoxAnimatorController>(it => it.model = model);
        var box = place.Add<MysteryBox>(it => it.worldObjects = [stand]);
        var zone = GiftWindows.AddMysteryBox(place.Marker("Offer", default), box, offers).rewardPopupZone;
        // The lid opens before the window shows and closes after it has gone.
        zone.popup.onWillShow += lid.OpenBox;
        zone.popup.onDidHide += lid.CloseBox;
        offers.Register(RewardOfferType.MysteryBox, place, zone, Icons.Mystery);
        // The box is needed to build the window, and the window brings the wait zone, so this
        // object can join the list only now.
        box.worldObjects.Add(zone.FindInChildren<WaitZone>(inactive: true)!.Object);
        return zone;
    }
}
