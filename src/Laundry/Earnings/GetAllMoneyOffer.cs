namespace _Game.Scripts;

/// <summary>
/// Offers to collect all piles of a room at once when much lies there. Looks every few seconds while it is on; the scene binds
/// <see cref="RealizeCollectedMoney"/> to the acceptance.
/// </summary>
public sealed class GetAllMoneyOffer : Component
{
    const float CheckPause = 5, LockSeconds = 3;

    /// <summary>The money piles that the offer watches and collects.</summary>
    public List<CurrencyStorage> cStorages = [];

    /// <summary>Says how much money there is to collect, which flies from this text.</summary>
    public UiText moneyText = null!;

    /// <summary>Shown while there is an offer.</summary>
    public SceneObject container = null!;

    /// <summary>The offer as a button on the screen and as a sign on the floor; the configuration chooses.</summary>
    public SceneObject uiObjects = null!, worldObjects = null!;

    /// <summary>Whether the offer belongs to the shoe room. Then it waits until the player has learnt to clean shoes.</summary>
    public bool isShoeOffer;

    public int calculatedMoney;

    bool _isLocked;

    /// <summary>Whether no tutorial is in the way. One leads to the money itself, and would wait for ever if that were gone.</summary>
    bool IsFreeOfTutorials
    {
        get
        {
            var tutorial = EasyTutorial.Instance;
            if (tutorial && tutorial.IsTutorialCompleted) return true;
            return !isShoeOffer && !(tutorial && tutorial.IsTeaching);
        }
    }

    /// <summary>What the piles would pay to somebody who walks to them.</summary>
    int Income => IdleInventory.GetBoostedIncomeAmount(calculatedMoney);

    /// <summary>How much money must lie in the piles before the offer comes.</summary>
    public static int CalculateActivationCount() => PersistManager.Instance.GameLevel switch
    {
        1 => LaundryRemoteConfig.Current.getAllMoneyActivationCountLevel1,
        2 => LaundryRemoteConfig.Current.getAllMoneyActivationCountLevel2,
        3 => LaundryRemoteConfig.Current.getAllMoneyActivationCountLevel3,
        4 => LaundryRemoteConfig.Current.getAllMoneyActivationCountLevel4,
        _ => LaundryRemoteConfig.Current.getAllMoneyActivationCount,
    };

    /// <summary>Shows the offer if there is enough money for it now, and hides it if not.</summary>
    public void UpdateOffer()
    {
        CalculateCollectibleMoney();
        container.Active = IsFreeOfTutorials && calculatedMoney >= CalculateActivationCount();
    }

    public void CalculateCollectibleMoney()
    {
        calculatedMoney = 0;
        foreach (var pile in cStorages)
            if (HasMoney(pile)) calculatedMoney += pile.totalMoneyInside;
        moneyText.Text = $"+{Currency.Write(Income)}";
    }

    public void RealizeCollectedMoney()
    {
        _isLocked = true;
        CalculateCollectibleMoney();
        MenuManager.Instance.GetMoneyFloater(SceneType.Laundry).EarnCurrency(moneyText.Position, Income, iconCount: 0, delay: 0);
        foreach (var pile in cStorages)
            if (HasMoney(pile)) pile.StartRoutine(pile.TakeAllMoneyQuietly());
        container.Active = false;
        StartRoutine(UnlockLater());
    }

    protected override void OnEnable()
    {
        uiObjects.Active = LaundryRemoteConfig.Current.isGetAllMoneyUIShow;
        worldObjects.Active = !uiObjects.Active;
        container.Active = _isLocked = false;
        StartRoutine(KeepUpdatingOffer());
    }

    static bool HasMoney(CurrencyStorage pile) => pile && pile.Object.IsActiveInScene && pile.items.Count > 0;

    IEnumerator KeepUpdatingOffer()
    {
        var pause = Wait.Seconds(CheckPause);
        while (true)
        {
            yield return pause;
            if (!_isLocked) UpdateOffer();
        }
    }

    IEnumerator UnlockLater()
    {
        yield return Wait.Seconds(LockSeconds);
        _isLocked = false;
    }
}
