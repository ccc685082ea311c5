namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>
/// The panel of a bought building that sells its next level. The building switches its object; the panel's builder connects the popup's
/// will-show event to <see cref="UpdateUI"/>.
/// </summary>
public sealed class BuildingUpgradePopup : Component, IForSale
{
    const float OpenDelay = 0.25f, SwellScale = 1.25f;

    public Popup popup = null!;

    /// <summary>The building whose levels are sold; unless set, the one above this object.</summary>
    public Building building = null!;

    public float itemOpenDuration = 0.35f;
    public UiText levelText = null!, descriptionText = null!;
    public AnimatedButton upgradeButton = null!;

    /// <summary>How the button that sells the next level looks.</summary>
    public PriceButtonParts priceParts = null!;

    /// <summary>Makes a star for each level, the first one included. The second child of each star is its highlight.</summary>
    public Func<int, List<SceneObject>> makeStars = null!;

    List<SceneObject> _stars = [];

    Vector3 _starScale;

    public int? Price => building.persistData.NextUpgrade?.cost.amount;

    public bool CanPay =>
        building.persistData.NextUpgrade is { } next
            && IdleInventory.CanBuy(next.cost.currency ?? building.persistData.cost.currency!, next.cost.amount);

    public void UpdateUI()
    {
        var record = building.persistData;
        var next = record.NextUpgrade;
        levelText.Text = $"LEVEL {record.currentLevel + 1}";
        upgradeButton.SetText(next is null ? "MAX" : Currency.Write(next.cost.amount));
        ShowPayable();
        float gain = next is null ? 0 : MathF.Abs(100 - 100 * next.produceDuration / record.produceDuration);
        descriptionText.Text = "Production Speed " + (next is null ? "at Max" : $"+{MathF.Round(gain)}%");
        for (int i = 0; i < _stars.Count; i++) ToggleStar(_stars[i], isHighlighted: i < record.currentLevel + 1);
    }

    /// <summary>Lets the stars pop up one after the other.</summary>
    public void OpenAnimations()
    {
        Tweens.Kill(this);
        var sequence = Tweens.Sequence(this);
        foreach (var star in _stars)
        {
            var highlight = star.Child(1);
            sequence.Call(() => star.Active = true)
                .Append(highlight.ScaleTo(_starScale * SwellScale, itemOpenDuration).Ease(Ease.InOutSine))
                .Call(() => highlight.ScaleTo(_starScale, itemOpenDuration).Ease(Ease.OutBounce));
        }
    }

    public void UpgradeButtonClick() => building.UpgradeLevel(() =>
    {
        UpdateUI();
        if (building.persistData.IsMaxLevel) popup.onDidHide += OnBuildingUpgraded;
    });

    public void ToggleStar(SceneObject star, bool isHighlighted) => star.Child(1).Active = isHighlighted;

    public void OnPopupWillShow() => CoroutineExecuter.InvokeDelayed(this, OpenDelay, OpenAnimations);

    /// <summary>Takes the panel away once the last level is bought and the popup has closed.</summary>
    public void OnBuildingUpgraded()
    {
        popup.onDidHide -= OnBuildingUpgraded;
        Object.Active = false;
    }

    protected override void OnEnable()
    {
        popup.onWillShow += OnPopupWillShow;
        IdleInventory.Instance.events.onMoneyChange.Add(OnMoneyChange);
    }

    protected override void OnDisable()
    {
        IdleInventory.Instance.events.onMoneyChange.Remove(OnMoneyChange);
        popup.onWillShow -= OnPopupWillShow;
        popup.onDidHide -= OnBuildingUpgraded;
    }

    protected override void OnStart()
    {
        if (building == null) building = FindInParents<Building>()!;
        building.Init();
        _stars = makeStars(building.persistData.upgrades.Count + 1);
        _starScale = _stars[0].Child(1).LocalScale;
        foreach (var star in _stars) star.Active = false;
    }

    /// <summary>Shows what can be paid by now: money goes on coming in while the player reads.</summary>
    void OnMoneyChange()
    {
        if (popup.state == Popup.State.Showing) ShowPayable();
    }

    void ShowPayable()
    {
        upgradeButton.IsEnabled = CanPay;
        priceParts.SetTone(Style.Green, isTooDear: Price is not null && !CanPay);
    }
}
