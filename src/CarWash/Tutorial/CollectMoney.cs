namespace _Game.Scripts;

/// <summary>The step in which the player takes the money that the car wash begins with.</summary>
public sealed class CollectMoney() : CarWashTutorialStep("collect_one_time_money_prize")
{
    const float ArrowHeight = 3;

    public CarwashMoneyPrize carwashMoneyPrize = null!;

    /// <summary>Prepares the money. Whoever was interrupted before it reached his wallet finds it again, or he could never begin.</summary>
    public override void ResolveDependencies(CarWashOnboarding onboarding)
    {
        base.ResolveDependencies(onboarding);
        if (carwashMoneyPrize.IsCollected && !onboarding.BuyWashingZone.IsBoughtOrAffordable) carwashMoneyPrize.PutBack();
        carwashMoneyPrize.ResolveDependencies(onboarding.BuyWashingZone.LeftPrice);
    }

    public override void StartTutorial()
    {
        if (carwashMoneyPrize.IsCollected)
        {
            IsCompleted = true;
            Onboarding.BuyWashingZone.StartTutorial();
            return;
        }
        CarWashReports.SendTutorial("start");
        Arrow.StartTutorialTarget(carwashMoneyPrize.Object, ArrowHeight, showWithCamera: true);
        carwashMoneyPrize.onCollected += OnCollected;
    }

    void OnCollected()
    {
        carwashMoneyPrize.onCollected -= OnCollected;
        CarWashReports.SendTutorial("took_money");
        Arrow.FinishForTargetTutorial(carwashMoneyPrize.Object);
        Onboarding.BuyWashingZone.StartTutorial();
        Complete();
    }
}
