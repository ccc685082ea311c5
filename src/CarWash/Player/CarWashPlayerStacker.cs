namespace _Game.Scripts;

/// <summary>
/// What the player carries in the car wash, where he has to stand to take or give. Lives below his brain there, and is emptied when he goes.
/// </summary>
public sealed class CarWashPlayerStacker : Stacker, IPlayerStacker, IToiletPaperStacker
{
    const float HapticAmplitude = 0.2f, HapticFrequency = 0.2f;

    /// <summary>How much the player can carry at each level.</summary>
    public UpgradeValues stackCapacity = null!;

    int _collectCapacity = 1;
    CarwashPlayerBrain _carwashPlayerBrain = null!;

    IStacker IToiletPaperStacker.Stacker => this;

    /// <summary>How much the player can carry, with what he wears at the moment.</summary>
    public override int CollectCapacity
    {
        get
        {
            var wardrobe = InventoryController.Instance.WardrobeItemProperties;
            int pieces = _collectCapacity + (wardrobe.extraStackCapacityNonPercent ?? 0);
            float percent = 100 + (wardrobe.extraStackCapacity ?? 0);
            return (int)(percent / 100 * pieces);
        }
    }

    public override void ResolveDependencies()
    {
        base.ResolveDependencies();
        _carwashPlayerBrain = FindInParents<CarwashPlayerBrain>()!;
        OnStacked += static () => FeedbackManager.Instance.GenerateHaptic(HapticAmplitude, HapticFrequency);
    }

    public void OnSpawn()
    {
        OnUpgrade();
        stackCapacity.OnUpgrade += OnUpgrade;
        StackerRootController.Hang(rootTransform, SceneType.Carwash);
    }

    public void OnDespawn()
    {
        stackCapacity.OnUpgrade -= OnUpgrade;
        rootTransform.SetParent(Object);
        Clear();
    }

    protected override bool RequestApprovalToInteract(Collider other) => !_carwashPlayerBrain.IsMoving;

    /// <summary>Lets a job that is done by dropping something count as the player's.</summary>
    protected override void OnDroppingResourceItem(IInputContainer inputContainer)
    {
        if (inputContainer is IHasTaskCompleter task) task.SetTaskCompleter(_carwashPlayerBrain);
    }

    void OnUpgrade() => _collectCapacity = (int)stackCapacity.GetCurrentValue();
}
