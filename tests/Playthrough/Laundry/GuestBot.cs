/*
 * Brings a guest to the laundry and answers his offer. The first frame in which play is possible
 * only marks onboarding as done and runs prepare; later frames either deal with a showing popup or
 * steer towards the zone whose popup carries the key. The static methods fit the prepare
 * parameter: they send a star customer, shorten the cashier's trial or open the self-service.
 */
namespace Quenvar.Playthrough;

/// <summary>Goes to whoever waits for the player in the laundry and accepts what he offers.</summary>
/// <param name="key">Of his offer.</param>
/// <param name="prepare">Lets him come at once.</param>
sealed class GuestBot(string key, Action prepare) : Bot
{
    const int FramesToRead = 90;

    readonly PathGuide _guide = new();
    readonly HeldControls _controls = new();
    bool _isReady;
    int _read;

    public override IEnumerable<(string Name, float Value)> Figures => [("controls_held_s", _controls.Longest)];

    public static void SendStar() => Send(RoomType.Laundry);

    public static void SendStarWithShoes()
    {
        PresentScene.Unlock(Buildings.ShoeRoom);
        Send(RoomType.Shoe);
    }

    public static void ShortenTrial() => GameManager.configs.cashierDemoDuration = 8;

    public static void OpenSelfService()
    {
        GameManager.configs.eachCustomerStuckNumber = 2;
        PresentScene.Unlock(Buildings.LaundryExpansion);
        PresentScene.Unlock(Buildings.SelfService);
    }

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!CanPlay || !Scenes.FindFirst<CustomerManager>()) return;
        _controls.Look();
        if (!_isReady)
        {
            // The flag is set before the event is raised, so a listener that reads it finds it
            // true.
            _isReady = PersistManager.Instance.IsOnboardingDone = true;
            GameManager.Instance.onOnboardingDone.Raise();
            prepare();
        }
        else if (Scenes.FindAll<Popup>().Exists(popup => popup.state == Popup.State.Showing))
        {
            // Taps come on the 90th, 180th, 270th frame with a popup showing, and the count runs
            // on from one popup to the next. RewardButton gets its turn only if the tap on
            // FreeButton returns false.
            if (++_read % FramesToRead == 0 && !hands.Tap("FreeButton")) hands.Tap("RewardButton");
        }
        else if (Scenes.FindAll<RewardPopupZone>().Find(zone => zone.rwPopUp == key) is var guest && guest)
            _guide.Lead(hands, guest.FindInChildren<WaitZone>()!.Position);
    }

    static void Send(RoomType room) => Scenes.FindAll<VipCustomers>().Find(stars => stars.roomType == room)!.SpawnRandomVipCustomer();
}
