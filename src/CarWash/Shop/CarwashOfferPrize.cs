namespace _Game.Scripts;

/// <summary>What an offer of the car wash gives. Money and tickets fly to their counters; all else is granted by whoever listens.</summary>
public sealed class CarwashOfferPrize : OfferPrize
{
    /// <summary>Seconds for which what the offer gives works.</summary>
    public float duration;

    public int money, ticket, superPotion, doubleMoney;

    public event Action? onPrizeGranted;

    public override bool CanBeGrantedHere => SceneController.activeSceneType == SceneType.Carwash;

    public override (int Money, int Diamonds, int Tickets) Amounts => (money, 0, ticket);

    public override void SetConfigs()
    {
        if (!LaundryRemoteConfig.Current.carwashShopOffers.TryGetValue(offerKey, out var offer)) return;
        duration = offer.duration;
        money = offer.money;
        ticket = offer.ticket;
        superPotion = offer.superPotion;
        doubleMoney = offer.doubleMoney;
    }

    public override void GrantPrize(Vector3 position)
    {
        if (!CanBeGrantedHere)
            Log.Error("Wrong scene", $"{offerKey} pays the car wash's money in {SceneController.activeSceneType}.");
        onPrizeGranted.Raise();
        var menu = MenuManager.Instance;
        if (money > 0) menu.GetMoneyFloater(SceneType.Carwash).EarnCurrency(position, money);
        if (ticket > 0) menu.TicketFloater.EarnCurrency(position, ticket);
    }
}
