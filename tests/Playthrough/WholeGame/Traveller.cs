using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;

namespace Quenvar.Playthrough;

/// <summary>Goes from one business to another, through the town and its doors. A house that is shut is bought on the way.</summary>
/// <param name="note">Hears of the pet salon, once that is bought.</param>
sealed class Traveller(Action<string, string> note)
{
    const float SecondsBetweenSteps = 5, StepSeconds = 0.5f;

    readonly PathGuide _guide = new();
    readonly PopupShopper _shopper = new(LaundryBot.FreeButtons);
    readonly CarWashShopper _carWashShopper = new(usesEveryAd: false);

    /// <summary>What is left to pay for the pet salon, from the day on which he has seen it on offer.</summary>
    public int? SalonPrice { get; private set; }

    /// <summary>Called every frame until he is there.</summary>
    public void Travel(PlayerHands hands, Business goal)
    {
        hands.Stick = default;
        UpdateSalonPrice();
        if (hands.IsTapping) return;
        if (PopupShopper.OpenWindow is var window && window) _shopper.Shop(hands, window, offer: null, money: 0);
        else if (SceneController.activeSceneType == SceneType.SceneSelection)
        {
            // Whoever stands too near something that has just been built finds no way before he has moved.
            var place = FindSalon() ?? SignOf(goal) ?? Businesses.Town.Origin + Array.Find(TownPlan.Plots, plot => plot.Business == goal).Door;
            if (_guide.Lead(hands, place) && Clock.GameTime % SecondsBetweenSteps < StepSeconds) hands.Stick = -Vector2.UnitY;
        }
        else if (SceneController.activeSceneType != SceneType.Carwash || !_carWashShopper.Shop(hands)) hands.Tap(nameof(SceneChangeButton));
    }

    void UpdateSalonPrice()
    {
        var salon = Scenes.FindFirst<PetGroomingBuilding>();
        if (!salon) return;
        if (SalonPrice is not null && salon.IsUnlocked) note(salon.buildingKey, "bought");
        SalonPrice = !salon.IsUnlocked && salon.PaymentZone.Object.IsActiveInScene ? salon.PaymentZone.Price : null;
    }

    /// <summary>The pet salon, for whoever can afford it in passing.</summary>
    Vector3? FindSalon()
    {
        if (SalonPrice is null) return null;
        var sign = Scenes.FindFirst<PetGroomingBuilding>()!.PaymentZone;
        return sign is IForSale { CanPay: true } ? sign.Position : null;
    }

    /// <summary>Where the house is paid, if it has to be.</summary>
    static Vector3? SignOf(Business goal)
    {
        if (goal == Businesses.CarWash)
        {
            var yard = Scenes.FindFirst<CarwashBuilding>();
            return yard && !yard.IsUnlocked ? yard.PaymentZone.Position : null;
        }
        var house = Scenes.FindAll<Building>().Find(building => building.buildingItem == goal.House);
        return house && !house.IsUnlocked && house.dropZone ? house.dropZone.Position : null;
    }
}
