namespace Quenvar.Playthrough;

/// <summary>
/// Plays all of the game like a sensible person: begins in the laundry, saves for the next business as soon as it is for sale, and from then on goes
/// where the next thing can be bought soonest, and home now and then for the rewards of quests.
/// </summary>
sealed class WholeGameBot : Bot
{
    /// <summary>In seconds. Nobody runs off at once, unless he knows the place and has to save for long; and the way takes its time, too.</summary>
    const double Visit = 150, Glance = 15, Patience = 150, Way = 30, Boredom = 90, QuestsWait = 15 * 60, LookEvery = 5;

    const float WorthOfAQuest = 1.5f;

    readonly Diary _diary = new();
    readonly Traveller _traveller;
    readonly QuestClaimer _quests = new();
    readonly GiftTaker _gifts;
    readonly WardrobeShopper _wardrobe;
    readonly LaundryBot _laundry;

    /// <summary>Of each business that he knows, how long the next purchase there would take.</summary>
    readonly OrderedDictionary<Business, double> _waits = [];

    Business _place = Businesses.Laundry, _goal = Businesses.Laundry;
    CarpetBot? _carpets;
    CarWashBot? _carWash;
    double _arrival, _lastOffer, _nextLook;
    bool _isNew;

    public WholeGameBot()
    {
        _traveller = new(_diary.Note);
        _gifts = new(_diary.Note);
        _wardrobe = new(_diary.Note);
        _laundry = new(takesGifts: true, _diary.Note) { Wish = FindWish };
    }

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        ("bought", _diary.Bought), ("quests_claimed", _diary.Claimed), ("longest_wait_minutes", (float)(_diary.LongestWait / 60)),
    ];

    public override void Play(PlayerHands hands)
    {
        hands.Hold(Key.Space, false);
        if (!CanPlay || !QuestTracker.Instance.HasBeenInitialized)
        {
            hands.Stick = default;
            return;
        }
        _diary.Look();
        if (Business.Of(SceneController.activeSceneType) is var place && place != _place) Arrive(place);
        if (_goal == _place && Clock.GameTime >= _nextLook)
        {
            _nextLook = Clock.GameTime + LookEvery;
            _goal = Choose();
            if (_place == Businesses.Laundry) _gifts.Look();
        }
        if (_place == Businesses.Laundry && _quests.IsWanted) _quests.Claim(hands);
        else if (_place == Businesses.Laundry && _gifts.IsWanted) _gifts.Take(hands);
        else if (_place == Businesses.Laundry && _wardrobe.IsWanted) _wardrobe.Buy(hands);
        else if (_goal != _place && !GoldenCarpetBreaker.IsThere) _traveller.Travel(hands, _goal);
        else if (_place == Businesses.Carpet) _carpets!.Play(hands);
        else if (_place == Businesses.CarWash) _carWash!.Play(hands);
        else _laundry.Play(hands);
    }

    void Arrive(Business place)
    {
        _place = place;
        if (place == Businesses.Map) return;
        _isNew = !_waits.ContainsKey(place);
        _diary.Note(place.Key, _isNew ? "opened" : "visited");
        _arrival = Clock.GameTime;
        _carpets?.Leave();
        _carWash?.Leave();
        _carpets = new(note: _diary.Note);
        _carWash = new(note: _diary.Note);
    }

    /// <summary>Where to be now.</summary>
    Business Choose()
    {
        var next = NextHouse();
        _carpets?.Savings = next == Businesses.CarWash ? next.House!.cost.amount : 0;
        int? price = next is not null && next.House!.cost.currency == _place.Money ? next.House.cost.amount : NextPrice();
        int money = IdleInventory.Instance.state.GetCurrencyAmountBy(_place.Money);
        _waits[_place] = price is null ? double.PositiveInfinity : Math.Max(0, price.Value - money) / _diary.Income(_place);
        if (next is not null && next.House!.cost.currency == _place.Money) return money >= price ? next : _place;
        if (_place == Businesses.Laundry && PersistManager.Instance.IsOnboardingDone && IsBored)
            _wardrobe.Choose(spareMoney: _waits[_place] > Patience ? money : 0);
        double visit = Clock.GameTime - _arrival;
        if (_place != Businesses.Laundry && visit > QuestsWait && QuestTracker.Instance.IsThereAnyCompletedQuest()) return Businesses.Laundry;
        bool isOffered = price is not null && !(IsForSalon(price) && money >= price);
        if (isOffered) _lastOffer = Clock.GameTime;
        bool isDone = Clock.GameTime > Math.Max(_lastOffer, _arrival) + Glance;
        double wait = WaitAt(_place);
        bool isDull = isDone || isOffered && !_isNew && visit > Glance && wait > (IsBored ? Patience - _diary.Wait : Patience);
        var other = _waits.Keys.Where(business => business != _place).DefaultIfEmpty(_place).MinBy(WaitAt)!;
        if (visit < Visit && !(isDull && double.IsFinite(WaitAt(other)))) return _place;
        return isDone || isOffered && WaitAt(other) + Way < wait ? other : _place;
    }

    /// <summary>Clothes are for times in which there is nothing else to buy.</summary>
    bool IsBored => _diary.Wait > Boredom;

    double WaitAt(Business business) => business == Businesses.Laundry && IsBored && _wardrobe.MissingMoney is { } missing
        ? Math.Min(_waits[business], missing / _diary.Income(business)) : _waits[business];

    int? NextPrice() =>
        _place == Businesses.Carpet ? CarpetBot.NextPrice : _place == Businesses.CarWash ? CarWashShopper.NextPrice
        : AvailableOffers.Cheapest() is { } offer && !(_traveller.SalonPrice < offer.Price) ? offer.Price : _traveller.SalonPrice;

    /// <summary>It is paid with the laundry's money, but stands in the town.</summary>
    bool IsForSalon(int? price) => _place == Businesses.Laundry && price == _traveller.SalonPrice;

    /// <summary>The business that is for sale.</summary>
    Business? NextHouse() =>
        !_waits.ContainsKey(Businesses.Carpet) ? IsBought(Buildings.WashingMachine2) ? Businesses.Carpet : null
        : !_waits.ContainsKey(Businesses.CarWash) && IsBought(Buildings.VipArea) ? Businesses.CarWash : null;

    static bool IsBought(BuildingItem building) => BuildingUniqueKeyConnection.IsBuildingUnlocked(building.id);

    /// <summary>Whoever saves for a house buys nothing else. What a quest asks for is worth a little more than the cheapest thing.</summary>
    AvailableOffer? FindWish()
    {
        if (NextHouse() == Businesses.Carpet) return new(Buildings.CarpetHouse.cost.amount, default);
        var wish = QuestClaimer.FindWish();
        return wish is not null && wish.Price <= AvailableOffers.Cheapest()!.Price * WorthOfAQuest ? wish : null;
    }
}
