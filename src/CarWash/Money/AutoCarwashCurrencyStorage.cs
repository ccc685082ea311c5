namespace PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

/// <summary>The money spot of the automatic wash. Tells its service, once, when it is full and when it is being emptied.</summary>
public sealed class AutoCarwashCurrencyStorage : CurrencyStorage
{
    /// <summary>Amount of money from which on the spot counts as full.</summary>
    public int threshold = 100;

    /// <summary>Sign above the spot that says that it is full.</summary>
    public SceneObject fullStorageText = null!;

    AutoWashingService _autoWashingService = null!;
    bool _isNotified;

    public bool IsMoneyAmountFull => moneyAmount >= threshold;

    /// <summary>Sets up the spot. Called once by the service that is paid here.</summary>
    public void ResolveDependencies(AutoWashingService service)
    {
        _autoWashingService = service;
        onMoneyAdded += OnMoneyAdded;
    }

    /// <summary>What comes while the spot is being emptied goes along with the rest.</summary>
    void OnMoneyAdded()
    {
        if (_isNotified || isCollecting || !IsMoneyAmountFull) return;
        _isNotified = true;
        _autoWashingService.OnCurrencyStorageFull();
        fullStorageText.Active = true;
        onMoneyCollected += OnMoneyCollected;
    }

    void OnMoneyCollected()
    {
        _isNotified = false;
        _autoWashingService.OnCurrencyCollected();
        fullStorageText.Active = false;
        onMoneyCollected -= OnMoneyCollected;
    }
}
