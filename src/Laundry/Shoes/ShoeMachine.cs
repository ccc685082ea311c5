using Quenvar.Art.Laundry;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>Which clean shoes a kind of dirty ones becomes.</summary>
public sealed record Recipe(Currency inResource, Currency outResource);

/// <summary>
/// Washes one pair after the other, by the hands of its cleaner. A pair comes out in the look in which it went in. Works every frame.
/// </summary>
public sealed class ShoeMachine : Crafter
{
    const float FastWashSeconds = 0.2f;

    public List<Recipe> recipes = [];

    /// <summary>The cleaner who stands behind the machine and brushes.</summary>
    public ShoeGuy shoeGuy = null!;

    /// <summary>Seconds in which a pair gets onto the table.</summary>
    public float jumpDuration = 0.2f;

    public ProgressUI progressUI = null!;

    /// <summary>Whether this is the machine on which the first pair of all is washed.</summary>
    public bool isTutorialMachine;

    /// <summary>Whether the machine washes in no time, so that a tutorial doesn't drag.</summary>
    public bool adrenalineActivated;

    public ShoeWasherView washer = null!;

    readonly Dictionary<Currency, Currency> _cleanByDirty = [];
    bool _isBusy;

    public override void Tick()
    {
        if (_isBusy || shoeGuy.CurrentWashingGuyState == ShoeGuy.WashingGuyStates.Wash) return;
        _isBusy = true;
        CurrentState = State.Started;
        StartRoutine(GenerateResource(FlightSeconds, ProduceItem.amount));
    }

    public override IEnumerator GenerateResource(float duration, int amount)
    {
        var shoes = inputStorage.TakeLastItem()!;
        if (isTutorialMachine) AdvanceTutorial();
        CurrentState = State.Working;
        yield return Wash(shoes, adrenalineActivated ? FastWashSeconds : persistData.produceDuration);
        for (int left = amount; left > 0; left--)
        {
            // What is clean keeps the table until there is room for it.
            while (outputStorage.isFullPotentially) yield return null;
            var clean = Spawn(_cleanByDirty[shoes.currency].template!);
            clean.Likeness = shoes.Likeness;
            if (left == 1)
            {
                Pool.Return(shoes);
                _isBusy = false;
                CurrentState = State.Idle;
            }
            yield return outputStorage.AddItem(clean, duration);
        }
        if (!_isBusy) washer.IsOpen = false;
    }

    public override void UpdateData()
    {
        base.UpdateData();
        washer.Level = persistData.currentLevel;
    }

    protected override void OnCreate()
    {
        foreach (var recipe in recipes) _cleanByDirty.Add(recipe.inResource, recipe.outResource);
        base.OnCreate();
    }

    protected override void OnEnable()
    {
        progressUI.content.Active = false;
        base.OnEnable();
    }

    IEnumerator Wash(ResourceItem shoes, float seconds)
    {
        washer.IsOpen = true;
        shoes.Object.SetParent(craftingPoint);
        shoes.LocalRotateTo(Quaternion.Identity, jumpDuration);
        yield return shoes.LocalJumpTo(default, 1, jumpDuration);
        SetWashing(true);
        progressUI.ShowUI();
        progressUI.ChangeProgressBar(1, seconds, from: 0);
        yield return Wait.Seconds(seconds);
        progressUI.HideUI();
        SetWashing(false);
    }

    void SetWashing(bool isWashing)
    {
        shoeGuy.SetWashing(isWashing);
        washer.IsWorking = isWashing;
        washer.IsOpen = !isWashing;
    }

    /// <summary>Goes on with the tutorial, which needs the first pair to get here and doesn't want to wait for it.</summary>
    void AdvanceTutorial()
    {
        if (EasyTutorial.Instance is not ShoeTutorial tutorial) return;
        if (!tutorial.FinishForTargetTutorial(ShoeTutorial.FillMachineStep) || !tutorial.StartTutorialTarget(ShoeTutorial.WashStep)) return;
        adrenalineActivated = true;
        tutorial.CompleteShoeMachineTutorial();
    }
}
