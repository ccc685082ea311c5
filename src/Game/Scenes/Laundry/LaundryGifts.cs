using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Zones;
using PlovikStudio.EventBroadcastSystem;
using PlovikStudio.Managers;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>
/// What the laundry gives away: presents by the day and the mystery box, with their buttons on the left rim of the screen.
/// </summary>
static class LaundryGifts
{
    const float Rim = 32, Top = 560, TileWidth = 128, Gap = 52;

    public static void Add(SceneObject laundry, RewardOfferManager offers)
    {
        var layer = Looks.Layer("Gifts", Windows.HudOrder, laundry).Object;
        var column = Looks.Part<UiColumn>(layer, "Buttons", it =>
        {
            it.Spacing = Gap;
            it.Alignment = Spot.Top;
        });
        column.Rect.Pivot = Spot.TopLeft;
        column.Rect.Place(Spot.TopLeft, Rim, -Top, TileWidth, 600);
        GiftWindows.AddDailyButton(column.Object, GiftWindows.CreateDailyRewards(laundry));
        var timer = offers.mysteryTimer = GiftWindows.AddMysteryTimer(column.Object, AddBox(offers));
        layer.Add<VoidEventListener>(it => it.gameEvent = GameManager.Instance.onOnboardingDone).eventResponse.Add(_ => timer.OnOnboardingDone());
    }

    static RewardPopupZone AddBox(RewardOfferManager offers)
    {
        var place = offers.AddPlace("Mystery box");
        var stand = place.Marker("Stand", LaundryOffers.Behind, LaundryOffers.ToReader);
        var model = MysteryBoxModel.Build(stand);
        var lid = stand.Add<MysteryBoxAnimatorController>(it => it.model = model);
        var box = place.Add<MysteryBox>(it => it.worldObjects = [stand]);
        var zone = GiftWindows.AddMysteryBox(place.Marker("Offer", default), box, offers).rewardPopupZone;
        zone.popup.onWillShow += lid.OpenBox;
        zone.popup.onDidHide += lid.CloseBox;
        offers.Register(RewardOfferType.MysteryBox, place, zone, Icons.Mystery);
        box.worldObjects.Add(zone.FindInChildren<WaitZone>(inactive: true)!.Object);
        return zone;
    }
}
