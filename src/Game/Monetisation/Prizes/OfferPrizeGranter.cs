namespace _Game.Scripts;

/// <summary>Hands out what an offer gives. Owned by the game manager.</summary>
public sealed class OfferPrizeGranter
{
    GameManager _gameManager = null!;

    public void ResolveDependencies(GameManager gameManager) => _gameManager = gameManager;

    /// <summary>Everything at once; money flies to its counters from a place on the screen.</summary>
    public void GrantPrize(OfferPrize prize, Vector3 position)
    {
        var menu = MenuManager.Instance;
        InventoryController.Instance.GiveForGood(prize);
        if (prize.isGrantingCostume) _gameManager.playerCharacter.CharacterSwitcher.ConvertCharacterWithAnimation(prize.skinType);
        menu.GetMoneyFloater(SceneController.activeSceneType).EarnCurrency(position, prize.laundryMoney, 0, 0);
        menu.DiamondFloater.EarnCurrency(position, prize.diamonds, 0, 0);
        menu.TicketFloater.EarnCurrency(position, prize.tickets, 0, 0);
        if (prize.isAddingWorker) ExtraWorkerOffer.onExtraWorkerBought.Raise();
        if (prize.isBoostingWorker) WorkerBoostOffer.onWorkerBoostBought.Raise();
        if (!prize.hasPet) return;
        try
        {
            _gameManager.petController.Activate(prize.petId);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Giving the pet {prize.petId}");
        }
    }
}
