namespace Quenvar.Common;

/// <summary>Keeps what prizes bring to wear and to live with. The shop knows the wardrobe only by this.</summary>
public interface IPrizeKeeper
{
    /// <summary>All of it is the player's already.</summary>
    bool HasAll(OfferPrize prize);

    void GiveForGood(OfferPrize prize);

    /// <summary>An animal comes to the player.</summary>
    void BringPet(string id);

    void SaveData();

    /// <summary>Lets the player out to see what he has got, if he is in there.</summary>
    void LetOut();
}
