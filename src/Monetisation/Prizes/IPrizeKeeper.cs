namespace Quenvar.Monetisation;

/// <summary>Keeps what prizes bring to wear and to live with. The shop knows the wardrobe only by this.</summary>
public interface IPrizeKeeper
{
    /// <summary>Whether everything to wear and to live with in a prize is the player's already.</summary>
    bool HasAll(OfferPrize prize);

    void GiveForGood(OfferPrize prize);

    /// <summary>Gives a pet to the player.</summary>
    void ActivatePet(string id);

    void SaveData();

    /// <summary>Lets the player out of the wardrobe to see what he has got, if he is in there.</summary>
    void LetOutOfWardrobe();
}
