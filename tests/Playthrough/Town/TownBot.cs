namespace Quenvar.Playthrough;

/// <summary>
/// Lives in town, with enough money for every house: buys what is for sale, picks up what lies about and otherwise strolls from house to house. Now
/// and then he looks in at the laundry, as new money only comes while nobody is there.
/// </summary>
sealed class TownBot : Bot
{
    const int StartMoney = 200_000;

    /// <summary>In seconds of game time: on the way to one place, at it, and in town at a stretch.</summary>
    const float MaxWalkSeconds = 25, StandSeconds = 2.5f, StaySeconds = 20 * 60;

    readonly PopupShopper _shopper = new();
    Vector3? _goal;
    double _giveUpAt, _leaveAt;
    int _next, _walks, _pickUps, _purchases, _visits;
    bool _isRich, _isInTown, _isBuying;

    public override IEnumerable<(string Name, float Value)> Figures =>
        [("walks", _walks), ("pick_ups", _pickUps), ("purchases", _purchases), ("visits", _visits)];

    public override void Play(PlayerHands hands)
    {
        if (!CanPlay) return;
        if (!_isRich) Prepare();
        bool wasInTown = _isInTown;
        _isInTown = Enter(SceneType.SceneSelection);
        if (!_isInTown) _goal = null;
        else if (!wasInTown)
        {
            _visits++;
            _leaveAt = Clock.GameTime + StaySeconds;
        }
        else if (PopupShopper.OpenWindow is var window && window) _shopper.Shop(hands, window, null, 0);
        else if (_goal is null) SetOut();
        else if (Clock.GameTime > _giveUpAt) Arrive();
        else if (!GameManager.Instance.playerMovement.agent.HasPath) _giveUpAt = Math.Min(_giveUpAt, Clock.GameTime + StandSeconds);
    }

    /// <summary>All houses can be bought at once.</summary>
    void Prepare()
    {
        _isRich = true;
        LaundryLesson.Remember();
        CurrentScene.Unlock(Buildings.ThirdWashingMachine, Buildings.SelfService);
        IdleInventory.persistentBuildings[Buildings.VipArea.id] = new(available: true, unlocked: true, Buildings.VipArea);
        foreach (var business in Businesses.All) IdleInventory.EarnMoney(StartMoney, business.Money);
    }

    void SetOut()
    {
        var player = GameManager.Instance.playerMovement;
        var sign = Scenes.FindAll<Zone>().Find(static zone => zone is IForSale { CanPay: true });
        var money = Scenes.FindAll<PickableResourceItem>().Where(static item => item.CanTrack)
            .MinBy(item => Vector3.DistanceSquared(item.Position, player.Position));
        _isBuying = sign;
        if (Clock.GameTime > _leaveAt) _goal = Businesses.Town.Origin + TownPlan.Plots[0].Door;
        else if (sign) _goal = sign.Position;
        else if (money) _goal = money.Position;
        else _goal = Businesses.Town.Origin + TownPlan.Plots[_next++ % TownPlan.Plots.Length].Exit;
        if (!sign && money) _pickUps++;
        _walks++;
        _giveUpAt = Clock.GameTime + MaxWalkSeconds;
        player.WalkTo(_goal.Value);
    }

    void Arrive()
    {
        if (_isBuying && !Scenes.FindAll<Zone>().Exists(zone => zone is IForSale { CanPay: true } && zone.Position == _goal)) _purchases++;
        _goal = null;
    }
}
