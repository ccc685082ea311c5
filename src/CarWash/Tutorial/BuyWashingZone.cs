namespace _Game.Scripts;

/// <summary>The step in which the player buys the first bay, which is on offer from then on.</summary>
public sealed class BuyWashingZone() : CarWashTutorialStep("buy_car_washing_service")
{
    const float ArrowHeight = 1;

    public Building firstCarwashingService = null!;

    /// <summary>What is left to pay of the first bay.</summary>
    public int LeftPrice => firstCarwashingService.IsUnlocked ? 0 : firstCarwashingService.persistData.cost.RemainingAmount;

    /// <summary>Whether the first bay is bought, or there is enough money for what is left of its price.</summary>
    public bool IsBoughtOrAffordable => IdleInventory.CanBuy(firstCarwashingService.buildingItem.cost.currency!, LeftPrice);

    public override void ResolveDependencies(CarWashOnboarding onboarding)
    {
        base.ResolveDependencies(onboarding);
        IsCompleted = IsSaved;
    }

    public override void StartTutorial()
    {
        if (IsCompleted || firstCarwashingService.IsUnlocked)
        {
            IsCompleted = true;
            Onboarding.CarWashBarrierTutorial.StartTutorial();
            return;
        }
        firstCarwashingService.MakeAvailable(isLastInList: false, feedbacks: null);
        Arrow.StartTutorialTarget(firstCarwashingService.LockedTransform, ArrowHeight, showWithCamera: true);
        firstCarwashingService.onUnlocked.Add(OnUnlocked);
    }

    void OnUnlocked()
    {
        firstCarwashingService.onUnlocked.Remove(OnUnlocked);
        CarWashReports.SendTutorial("area_unlock");
        Save();
        Arrow.FinishForTargetTutorial(firstCarwashingService.LockedTransform);
        Complete();
        Onboarding.CarWashBarrierTutorial.StartTutorial();
    }
}
