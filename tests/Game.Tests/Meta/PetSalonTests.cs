/*
 * Takes the pet salon from locked through for sale to bought. Each test starts in town with
 * StartInTown, and EarnSalon then fulfils the condition for the sale. ReturnToTown goes through
 * the laundry and back, so what holds afterwards must come from saved state. The properties look
 * the salon up again on each use, because the town is entered anew on such a trip.
 */
namespace Quenvar.Tests;

/// <summary>The pet salon in town: locked, then for sale, then full of pets.</summary>
public sealed class PetSalonTests : GameRun
{
    static PetGroomingBuilding Salon => Scenes.FindFirst<PetGroomingBuilding>()!;

    static bool IsForSale => Salon.paymentZone.Object.Active;

    static PetGroomingMapRoom Room => Scenes.FindFirst<PetGroomingMapRoom>()!;

    [Fact]
    public void The_pet_salon_is_locked_until_the_camera_has_shown_that_it_comes_on_offer()
    {
        StartInTown();
        Assert.Equal((true, false), (Salon.LockGroup!.Object.Active, IsForSale));
        EarnSalon();
        // Still locked right after the return: the lock may open only after the camera has been
        // there, within the 10 seconds below.
        Assert.Equal((true, false), (Salon.LockGroup!.Object.Active, IsForSale));
        World.WaitUntil(() => IsForSale && !Salon.LockGroup.Object.Active, 10);
    }

    [Fact]
    public void The_pet_salon_is_for_sale_at_once_when_the_player_comes_back()
    {
        StartInTown();
        EarnSalon();
        World.WaitUntil(() => IsForSale, 10);
        ReturnToTown();
        // No waiting this time. The lock group itself must be gone, so it is tested for existence
        // and not for being active.
        Assert.Equal((false, true), ((bool)Salon.LockGroup, IsForSale));
    }

    [Fact]
    public void Pets_stroll_in_the_salon_as_soon_as_it_is_paid_and_it_is_never_sold_again()
    {
        StartInTown();
        EarnSalon();
        World.WaitUntil(() => IsForSale, 10);
        Assert.DoesNotContain(Room.furniture, piece => piece.Active);
        // Pays the full price in one go; the room must then be furnished and its shutters open
        // within a second.
        Salon.paymentHolder.Pay("money", Buildings.PetSalonPrice);
        Salon.paymentHolder.Save();
        World.WaitUntil(() => Room.furniture.All(piece => piece.Active) && !Room.shutters.Active, 1);
        WaitForStroll();
        ReturnToTown();
        Assert.Equal((true, false), (Salon.IsUnlocked, IsForSale));
        WaitForStroll();
    }

    void StartInTown()
    {
        StartAndWalk();
        Visit(SceneType.SceneSelection);
    }

    /// <summary>By what the player has to buy before, in the laundry.</summary>
    void EarnSalon()
    {
        // Sets the flag directly instead of playing the purchase; the trip that follows lets the
        // town take notice of it.
        IdleInventory.persistentBuildings[Salon.prerequisiteBuildingKey].unlocked = true;
        ReturnToTown();
    }

    void ReturnToTown() => Visit(SceneType.Laundry, SceneType.SceneSelection);

    void WaitForStroll()
    {
        var before = Room.petOfferMovements.ConvertAll(pet => pet.Position);
        // Pairs each pet with its earlier position by index, and all of them must be more than one
        // unit away from it at the same moment.
        World.WaitUntil(() => Room.petOfferMovements.Zip(before).All(pair => Vector3.Distance(pair.First.Position, pair.Second) > 1), 5);
    }
}
