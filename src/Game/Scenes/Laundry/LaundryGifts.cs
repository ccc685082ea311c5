using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Zones;
using PlovikStudio.EventBroadcastSystem;
using PlovikStudio.Managers;
using Quenvar.Art;
using Quenvar.Engine;
using MysteryBox = _Game.Scripts.MysteryBox;

namespace Quenvar.Places;

/// <summary>What the laundry gives away: the mystery box and the daily presents, with their buttons on the left rim of the screen.</summary>
static class LaundryGifts
{
    const float Rim = 32, Top = 560, TileWidth = 128, Gap = 52;

    /// <param name="laundry">Everything below it goes with the scene.</param>
    /// <param name="boxPlace">Where the mystery box stands while it is offered.</param>
    /// <param name="offers">The scene's offers, which the box joins.</param>
    public static void Add(SceneObject laundry, Vector3 boxPlace, RewardOfferManager offers)
    {
        var layer = Looks.Layer("Gifts", Windows.HudOrder, laundry).Object;
        var column = Looks.Part<UiColumn>(layer, "Buttons", it =>
        {
            it.Spacing = Gap;
            it.Alignment = Spot.Top;
        });
        column.Rect.Pivot = Spot.TopLeft;
        column.Rect.Place(Spot.TopLeft, Rim, -Top, TileWidth, 600);
        GiftWindows.AddDailyButton(column.Object, GiftWindows.CreateDailyRewards());
        offers.mysteryTimer = GiftWindows.AddMysteryTimer(column.Object, AddBox(laundry, boxPlace, offers));
        layer.Add<VoidEventListener>(it => it.gameEvent = GameManager.Instance.onOnboardingDone).eventResponse
            .Add(_ => offers.mysteryTimer.OnOnboardingDone());
    }

    static RewardPopupZone AddBox(SceneObject laundry, Vector3 at, RewardOfferManager offers)
    {
        var place = laundry.Marker("Mystery box", at);
        var stand = place.Marker("Stand", new(0, 0, 1.3f), new(0, 180, 0));
        var model = Quenvar.Art.MysteryBox.Build(stand);
        var lid = stand.Add<MysteryBoxAnimatorController>(it => it.model = model);
        var box = place.Add<MysteryBox>();
        var zone = GiftWindows.AddMysteryBox(place, box, offers).rewardPopupZone;
        zone.popup.onWillShow += lid.OpenBox;
        zone.popup.onDidHide += lid.CloseBox;
        var opener = ZoneProps.AddOpener(place.Marker("Zone", Vector3.Zero), Icons.Mystery, zone.popup.Show);
        box.worldObjects = [stand, opener.Object];
        offers._rewardOffers[RewardOfferType.MysteryBox] = new()
        {
            content = place, rewardPopupZone = zone,
            spawnDuration = GameManager.configs.mysteryBoxShowDelay, repeatDuration = GameManager.configs.mysteryBoxRepeatTime,
        };
        return zone;
    }
}
