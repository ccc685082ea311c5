/*
 * Each frame, Play lets go of the stick, times the held controls and then does one of three
 * things: sets the scene once, taps in an open offer window, or walks to the offer with the given
 * key. The static methods fit the constructor's action, which runs in the first playable frame
 * that has a CustomerManager, after the lesson has ended.
 */
namespace Quenvar.Playthrough;

/// <summary>Goes to whoever waits for the player in the laundry and accepts what he offers.</summary>
/// <param name="prepare">Lets him come at once.</param>
sealed class OfferTakerBot(string offerKey, Action prepare) : Bot
{
    const int FramesToRead = 90;

    readonly PathGuide _guide = new();
    readonly HeldControlsWatch _controls = new();
    bool _isReady;
    int _framesRead;

    public override IEnumerable<(string Name, float Value)> Figures => [("controls_held_s", _controls.LongestSeconds)];

    public static void SendVip() => Send(RoomType.Laundry);

    public static void SendVipWithShoes()
    {
        CurrentScene.Unlock(Buildings.ShoeRoom);
        Send(RoomType.Shoe);
    }

    public static void ShortenTrial() => LaundryRemoteConfig.Current.cashierDemoDuration = 8;

    public static void OpenSelfService()
    {
        LaundryRemoteConfig.Current.eachCustomerStuckNumber = 2;
        CurrentScene.Unlock(Buildings.LaundryExpansion, Buildings.SelfService);
    }

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!CanPlay || !Scenes.FindFirst<CustomerManager>()) return;
        _controls.Update();
        if (!_isReady)
        {
            _isReady = true;
            LaundryLesson.End();
            prepare();
        }
        else if (PopupShopper.OpenWindow)
        {
            // Frames count only while a window is open, and the count carries over from one window
            // to the next, so taps fall on frames 90, 180 and so on. RewardButton gets its turn
            // only when the tap on FreeButton returns false.
            if (++_framesRead % FramesToRead == 0 && !hands.Tap("FreeButton")) hands.Tap("RewardButton");
        }
        else if (AvailableOffers.FindFreeOffer(offerKey) is { } offer) _guide.Lead(hands, offer.Place);
    }

    static void Send(RoomType room) => Scenes.FindAll<VipCustomers>().Find(vips => vips.roomType == room)!.SpawnRandomVipCustomer();
}
