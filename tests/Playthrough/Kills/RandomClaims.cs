namespace Quenvar.Playthrough;

/// <summary>Claims presents and buys in the shops: all that leaves a mark which keeps the player from having it again.</summary>
sealed class RandomClaims(Random random)
{
    const int DiamondsPerPurchase = 60;

    /// <summary>Claims or buys one more thing, wherever the player is.</summary>
    public void ClaimSomething()
    {
        var takes = new Action[] { TakeGift, ClaimDailyQuests, BuyCard, BuyCard, Adopt };
        takes[random.Next(takes.Length)]();
    }

    /// <summary>Agrees to whatever the store asks. Called in every frame, as all clocks stand still meanwhile.</summary>
    public static void AgreeToStore(PlayerHands hands)
    {
        if (App.Overlay is not null && !hands.IsTapping && !hands.Tap("TAKE IT")) hands.Tap("See you tomorrow");
    }

    static void TakeGift()
    {
        var gifts = Scenes.FindFirst<DailyRewardController>();
        if (!gifts) return;
        PersistManager.Instance.NextDailyRewardDate = Clock.Now;
        gifts.OnClaimButtonClicked();
    }

    /// <summary>Only the laundry has the button that opens the quests.</summary>
    static void ClaimDailyQuests()
    {
        if (SceneController.activeSceneType != SceneType.Laundry) return;
        var today = QuestTracker.Instance.dailyQuestController;
        if (today.Object.IsActiveInScene) today.ClaimValue();
        else Scenes.FindFirst<QuestController>(includesInactive: true)!.OpenPanel();
    }

    void BuyCard()
    {
        IdleInventory.EarnMoney(DiamondsPerPurchase, Currencies.Diamond);
        SceneController.Instance.InAppPurchaseShop.Open();
        UiButton[] buttons =
        [
            .. Scenes.FindAll<IAPOffer>().Where(static card => !card.IsOwned).Select(static card => card.price.Button.Control),
            .. Scenes.FindAll<StoreCard>().Where(static card => !card.offerPrize.IsOwned).Select(static card => card.price.Button.Control),
        ];
        if (buttons.Length > 0) random.GetItems(buttons, 1)[0].onClick.Raise();
    }

    static void Adopt()
    {
        var proposer = GameManager.Instance.laundryPurchaseProposer;
        if (InventoryController.Instance.wearingData.HasBought(Pets.Stray.Id)) return;
        if (proposer.IsShowingProposal) proposer.petProposalPopup.OnBuyButtonClicked();
        else proposer.ForceShowingProposal("nc_adopt_me", IAPTriggerEventKeys.Inventory);
    }
}
