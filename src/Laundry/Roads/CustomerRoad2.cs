namespace _Game.Scripts;

/// <summary>A road of those who hand something over and then queue at a desk.</summary>
public sealed class CustomerRoad2 : FootRoad
{
    /// <summary>The queue that customers who begin here join in the end.</summary>
    public CustomerManager? customerManager;

    public Template<LaundryCustomerRoadController>? customerTemplate;

    /// <summary>Whether no customers come for now.</summary>
    public bool pauseSpawning;

    /// <summary>Whether the road's first customer is the one by whom the player learns.</summary>
    public bool hasOnboarding;

    /// <summary>What customers who begin here bring, if that differs from the usual.</summary>
    public Currency? startingItem;

    [Unwired("It takes its roads itself.")]
    public RoadManager2 roadManager2 = null!;

    protected override FootRoadManager Manager => roadManager2;
    protected override bool IsSpawningPaused => pauseSpawning;

    protected override void CreateCustomer(float position)
    {
        var customer = roadManager2.CreateCustomer(this, customerTemplate!, position);
        if (customer && hasOnboarding) Teach(customer);
    }

    /// <summary>Lets a customer teach the player: nobody else comes until the player has taken his shoes.</summary>
    void Teach(LaundryCustomerRoadController customer)
    {
        var tutorial = EasyTutorial.Instance;
        if (!tutorial || !tutorial.FinishForTargetTutorial(ShoeTutorial.SendCustomerStep)
            || !tutorial.StartTutorialTarget(ShoeTutorial.ServeCustomerStep)) return;
        customer.CustomerStacker.SetShoeTutorialStats();
        pauseSpawning = true;
        tutorial.FinishForTargetTutorial(ShoeTutorial.ServeCustomerStep);
    }
}
