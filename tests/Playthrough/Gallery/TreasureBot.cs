namespace Quenvar.Playthrough;

/// <summary>Takes all money there is, accepts the offer and leaves through the door.</summary>
sealed class TreasureBot : Bot
{
    const float Stay = 2.5f;

    static readonly Vector3[] Way =
    [
        TreasureRoom.Greeting, TreasureRoom.Greeting + new Vector3(0, 0, 3.2f), TreasureRoom.Spot, TreasureRoom.Prize, TreasureRoom.Offer,
        TreasureRoom.Door - new Vector3(0, 0, 1),
    ];

    int _next, _frames;
    float _stood, _carpet, _carwash, _money;

    public override IEnumerable<(string Name, float Value)> Figures =>
        [("reached", _next), ("carpet_money", _carpet), ("carwash_money", _carwash), ("money", _money)];

    public override void Play(PlayerHands hands)
    {
        if (!Scenes.FindFirst<GalleryPayer>() || !GameManager.Instance) return;
        _carpet = IdleInventory.TotalCarpetMoney;
        _carwash = IdleInventory.TotalCarwashMoney;
        _money = IdleInventory.TotalMoney;
        if (hands.IsTapping) return;
        if (++_frames % 60 == 0 && hands.Tap("RewardButton")) return;
        if (!Walk(hands, PlayerMovement.Current.Object, Way[_next]) || _next == Way.Length - 1) return;
        _stood += Clock.Delta;
        if (_stood < Stay) return;
        _stood = 0;
        _next = _next + 1;
    }
}
