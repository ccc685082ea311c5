namespace _Game.Scripts;

/// <summary>Hands out what an offer gives.</summary>
public sealed class OfferPrizeGranter
{
    /// <summary>Keeps the clothes and pets of prizes.</summary>
    public IPrizeKeeper Keeper { get; set; } = null!;

    public PlayerCharacter PlayerCharacter { get; set; } = null!;

    /// <summary>Hands out everything in a prize at once; money flies to its counters from a place on the screen.</summary>
    public void GrantPrize(OfferPrize prize, Vector3 position)
    {
        var menu = MenuManager.Instance;
        Keeper.GiveForGood(prize);
        PutOnCostume(prize);
        menu.GetMoneyFloater(SceneController.activeSceneType).EarnCurrency(position, prize.laundryMoney);
        menu.DiamondFloater.EarnCurrency(position, prize.diamonds);
        menu.TicketFloater.EarnCurrency(position, prize.tickets);
        if (prize.isAddingWorker) ExtraWorkerOffer.InvokeOnExtraWorkerBought();
        if (prize.isBoostingWorker) WorkerBoostOffer.InvokeOnWorkerBoostBought();
        if (!prize.hasPet) return;
        try
        {
            Keeper.ActivatePet(prize.petId);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Giving the pet {prize.petId}");
        }
    }

    /// <summary>Turns the player into whom the prize dresses him as, if it does.</summary>
    public void PutOnCostume(OfferPrize prize)
    {
        if (prize.isGrantingCostume) PlayerCharacter.CharacterSwitcher.ConvertCharacterWithAnimation(prize.skinType);
    }
}
