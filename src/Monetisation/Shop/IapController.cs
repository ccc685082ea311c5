namespace _Game.Scripts;

/// <summary>
/// What the shop shares with others: its window, the icons of rewards, and the place where one is handed out.
/// Lives in the managers scene; its builder brings windows and pictures.
/// </summary>
public sealed class IapController : Singleton<IapController>, ISaveData
{
    /// <summary>What the shop saves: what offers have said about themselves, by their key.</summary>
    public sealed class IapData
    {
        public Dictionary<string, int> soldCount = [];
        public Dictionary<string, DateTime> countDowns = [];

        /// <summary>Products of the car wash that were paid for and wait until the player is there again.</summary>
        public List<string> latePurchases = [];
    }

    /// <summary>How the shop moves to a section that somebody asked for.</summary>
    public const float ScrollDelay = 0.2f, ScrollSeconds = 0.6f;

    const float MinuteSeconds = 60;

    public IAPShop IAPShop = null!;
    public NoAdsOffers noAdsOffers = null!;
    public EventHandler eventHandler = null!;

    /// <summary>The player's brain in the laundry, which uses the rides that are given away.</summary>
    public PlayerBrain rider = null!;

    /// <summary>
    /// Icons of rewards, each list from little to much. For coloured ground there is another list: the second one of money,
    /// the first one of the others.
    /// </summary>
    public List<Picture> moneyLevelSprites = [], diamondLevelSprites = [], ticketLevelSprites = [],
        moneyLevelSprites2 = [], diamondLevelSprites2 = [], ticketLevelSprites2 = [];

    public List<Picture> superWorkerLevelSprites = [], closedRewardIcons = [];
    public Picture hoverboardSprite = null!, broomSprite = null!, flyingCarpetSprite = null!, bundleSprite = null!;

    public IapData data = new();

    public IInAppPurchaseShop InAppPurchaseShop => IAPShop;
    public string DataKey => "iap_controller";

    /// <summary>Opens the shop of the present scene at a section.</summary>
    public static void OpenShop(ShopOfferType section)
    {
        var shop = SceneController.Instance.InAppPurchaseShop;
        shop.Open();
        shop.Scroll(ScrollDelay, ScrollSeconds, section);
    }

    /// <summary>Ends all ad breaks without thanking the player.</summary>
    public void SetNoAds() => IAPShop.SetNoAds();

    /// <summary>Ends all ad breaks and thanks the player.</summary>
    public void BuyNoAds() => IAPShop.BuyNoAds(showPopup: true);

    /// <inheritdoc cref="OfferPrizeGranter.GrantPrize"/>
    public void GrantPrize(OfferPrize prize, Vector3 position) => IAPShop.granter.GrantPrize(prize, position);

    /// <inheritdoc cref="IPrizeKeeper.HasAll"/>
    public bool IsInWardrobe(OfferPrize prize) => IAPShop.granter.Keeper.HasAll(prize);

    /// <summary>Keeps a product that was paid for and can't be handed out yet.</summary>
    public void KeepLatePurchase(string productId)
    {
        data.latePurchases.Add(productId);
        SaveData();
    }

    /// <summary>Hands out the products that were kept. What is refused stays.</summary>
    public void TakeLatePurchases(Predicate<string> tryGiving)
    {
        if (data.latePurchases.Count == 0) return;
        string[] waiting = [.. data.latePurchases];
        data.latePurchases.Clear();
        foreach (string productId in waiting)
            if (!tryGiving(productId)) data.latePurchases.Add(productId);
        SaveData();
    }

    public void SaveData() => SavedRecords.Save(DataKey, data);

    public void LoadData() => data = SaveStore.LoadSafely(DataKey, DataKey, new IapData());

    /// <param name="rewardType">The kind of reward that the icon shows.</param>
    /// <param name="level">How much of the reward the icon shows.</param>
    /// <param name="hasColouredGround">Whether the icon lies on coloured ground.</param>
    public Picture GetIcon(RewardType rewardType, int level, bool hasColouredGround)
    {
        return rewardType switch
        {
            RewardType.Money => Of(hasColouredGround ? moneyLevelSprites2 : moneyLevelSprites),
            RewardType.Diamond => Of(hasColouredGround ? diamondLevelSprites : diamondLevelSprites2),
            RewardType.Ticket => Of(hasColouredGround ? ticketLevelSprites : ticketLevelSprites2),
            RewardType.SuperWorker => Of(superWorkerLevelSprites),
            RewardType.Hoverboard => hoverboardSprite,
            RewardType.Broom => broomSprite,
            RewardType.FlyingCarpet => flyingCarpetSprite,
            RewardType.Bundle => bundleSprite,
            _ => moneyLevelSprites[0],
        };

        Picture Of(List<Picture> levels) => levels[level % levels.Count];
    }

    /// <summary>Hands a reward out. Money, diamonds and tickets fly to their counter from a place on the screen.</summary>
    public void ClaimReward(RewardItem item, Vector3 position)
    {
        switch (item.RewardType)
        {
            case RewardType.Money:
                MenuManager.Instance.GetMoneyFloater(SceneController.activeSceneType).EarnCurrency(position, item.Value);
                break;
            case RewardType.Diamond:
                MenuManager.Instance.DiamondFloater.EarnCurrency(position, item.Value);
                break;
            case RewardType.Ticket:
                MenuManager.Instance.TicketFloater.EarnCurrency(position, item.Value);
                break;
            case RewardType.SuperWorker:
                CallSuperWorker(item.Value * MinuteSeconds);
                break;
            case RewardType.Hoverboard:
                GiveRide(RewardOfferType.Hoverboard, item.Value);
                break;
            case RewardType.Broom:
                GiveRide(RewardOfferType.Broom, item.Value);
                break;
            case RewardType.FlyingCarpet:
                GiveRide(RewardOfferType.FlyingCarpet, item.Value);
                break;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        LoadData();
        RewardPopupZone.OnTicketsWanted += OpenAtTickets;
        CurrencyUI.onMoreWanted += OpenFromCounter;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        RewardPopupZone.OnTicketsWanted -= OpenAtTickets;
        CurrencyUI.onMoreWanted -= OpenFromCounter;
    }

    static void OpenAtTickets() => OpenShop(ShopOfferType.TicketOffers);

    void OpenFromCounter(ShopOfferType section)
    {
        OpenShop(section);
        eventHandler.OnCurrencyButtonClicked();
    }

    static void CallSuperWorker(float seconds)
    {
        if (!SceneController.Instance.TryCallSuperWorker(seconds)) Log.Error("There is no super worker here who could be a reward.");
    }

    void GiveRide(RewardOfferType type, int minutes) => rider.Ride(type, minutes * MinuteSeconds);
}
