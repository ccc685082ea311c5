/*
 * Leads the player along six fixed points of the treasure room and reports the money totals as it
 * goes. Play does nothing without a SpotPayer and a GameManager, so the last figures stand once
 * the room is left.
 */
namespace Quenvar.Playthrough;

/// <summary>Takes all money there is, accepts the offer and leaves through the door.</summary>
sealed class TreasureBot : Bot
{
    const float StaySeconds = 2.5f;

    static readonly Vector3[] Way =
    [
        TreasureRoom.StartingMoneyPlace, TreasureRoom.StartingMoneyPlace + new Vector3(0, 0, 3.2f), TreasureRoom.SpotPlace,
        TreasureRoom.PrizePlace, TreasureRoom.OfferPlace, TreasureRoom.DoorPlace - new Vector3(0, 0, 1),
    ];

    int _next, _frames;
    float _stoodSeconds, _carpetMoney, _carWashMoney, _money;

    public override IEnumerable<(string Name, float Value)> Figures =>
        [("reached", _next), ("carpet_money", _carpetMoney), ("carwash_money", _carWashMoney), ("money", _money)];

    public override void Play(PlayerHands hands)
    {
        if (!Scenes.FindFirst<SpotPayer>() || !GameManager.Instance) return;
        _carpetMoney = IdleInventory.TotalCarpetMoney;
        _carWashMoney = IdleInventory.TotalCarwashMoney;
        _money = IdleInventory.TotalMoney;
        if (hands.IsTapping) return;
        // Tries the button on every 60th counted frame; when Tap returns true, the frame ends
        // there without walking.
        if (++_frames % 60 == 0 && hands.Tap("RewardButton")) return;
        // Walks at the last point too, so the bot keeps heading for the door while _next stops at
        // 5.
        if (!Walk(hands, GameManager.Instance.playerMovement.Object, Way[_next]) || _next == Way.Length - 1) return;
        _stoodSeconds += Clock.Delta;
        if (_stoodSeconds < StaySeconds) return;
        _stoodSeconds = 0;
        _next++;
    }
}
