namespace _Game.Scripts;

/// <summary>
/// Leads the player through the first pair of shoes: from the shelf to the machine, on to the desk and to the money. The scene connects what
/// happens on the way to its steps; each ignores whatever comes at the wrong time.
/// </summary>
public sealed class ShoeTutorial : EasyTutorial
{
    const float ArrowHeight = 1, SpeedUpSeconds = 1;

    /// <summary>The steps: each ends when what it's named after has happened.</summary>
    public const int SendCustomerStep = 0, ServeCustomerStep = 1, FillMachineStep = 2, WashStep = 3;

    const int TakeCleanShoesStep = 4, FillDeskStep = 5, TakeMoneyStep = 6;

    /// <summary>Where the arrows of the tutorial point, in the order of its steps.</summary>
    public SceneObject checkoutFirstSlot = null!, shoeMachineTarget = null!, shoeMachineOutput = null!,
        checkoutInputTransform = null!, currencyStorage = null!;

    /// <summary>The machine of the tutorial, which works faster meanwhile.</summary>
    public ShoeMachine shoeMachine = null!;

    /// <summary>The road that sends one customer, and no more until his shoes are on their way.</summary>
    public CustomerRoad2 customerRoad = null!;

    /// <summary>Called when any building was bought. The tutorial begins with the shoe room, by pointing at the shelf.</summary>
    public void PointCheckout(object? unlocked)
    {
        if (unlocked is not Building building || building.buildingItem != Buildings.ShoeRoom || IsTutorialCompleted) return;
        Lead(SendCustomerStep, checkoutFirstSlot);
    }

    /// <summary>Called when somebody has taken dirty shoes from the shelf.</summary>
    public void PointShoeMachine()
    {
        tutorialArrowController.FinishForTargetTutorial(checkoutFirstSlot);
        Lead(FillMachineStep, shoeMachineTarget);
        customerRoad.pauseSpawning = false;
    }

    /// <summary>Called when the machine has got the dirty shoes.</summary>
    public void CompleteShoeMachineTutorial()
    {
        CoroutineExecuter.InvokeDelayedInGame(this, SpeedUpSeconds, () => shoeMachine.adrenalineActivated = false);
        GoOn(WashStep, shoeMachineTarget, shoeMachineOutput);
    }

    /// <summary>Called when somebody has taken clean shoes from the machine.</summary>
    public void FinishShoeMachineOutputTutorial() => GoOn(TakeCleanShoesStep, shoeMachineOutput, checkoutInputTransform);

    /// <summary>Called when clean shoes lie on the desk.</summary>
    public void FinishCheckoutInputTutorial() => GoOn(FillDeskStep, checkoutInputTransform, currencyStorage);

    /// <summary>Called when the customer's money is taken.</summary>
    public void FinishTutorial()
    {
        if (!FinishForTargetTutorial(TakeMoneyStep)) return;
        tutorialArrowController.FinishForTargetTutorial(currencyStorage);
        IsTutorialCompleted = true;
    }

    void GoOn(int step, SceneObject done, SceneObject next)
    {
        if (!FinishForTargetTutorial(step)) return;
        tutorialArrowController.FinishForTargetTutorial(done);
        Lead(step + 1, next);
    }

    void Lead(int step, SceneObject target)
    {
        if (StartTutorialTarget(step)) tutorialArrowController.StartTutorialTarget(target, ArrowHeight, showWithCamera: false);
    }
}
