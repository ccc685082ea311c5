using PlovikStudio.ArcadeIdleSystem.Data;

namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>
/// The buy zone of a building: shows the price, counts and calls the building, which binds its record,
/// takes the money and refreshes the zone. Any movement starts the count anew.
/// </summary>
public class DropZone : Zone, IForSale
{
    public CostType zoneType;

    /// <summary>Seconds of standing still that the zone wants where advertisements are the price.</summary>
    public float waitDuration = 2;

    /// <summary>Seconds that the bar takes to follow a payment.</summary>
    public float dropDuration = 1;

    /// <summary>Shows a lock while the building isn't on offer.</summary>
    public bool showLockImage;

    public ZoneUI zoneUI = new();

    /// <summary>The building that this zone sells, while it is on. Set by the building.</summary>
    public IDropZoneBuilding? building;

    BuildingPersistData? _buildingPersistData;

    /// <summary>Money that is left to pay; null if the building can't be bought for any.</summary>
    public int? Price
    {
        get
        {
            if (_buildingPersistData is not { } record || !IsOpen || zoneType != CostType.Currency) return null;
            int left = record.cost.RemainingAmount;
            return left > 0 ? left : null;
        }
    }

    public bool CanPay => Price is { } price && _buildingPersistData!.cost.currency is { } currency && IdleInventory.CanBuy(currency, price);

    public bool CanPayPart =>
        Price is not null && _buildingPersistData!.cost.currency is { } currency && IdleInventory.Instance.state.GetCurrencyAmountBy(currency) > 0;

    public Currency? MissingCurrency => Price is null || CanPay ? null : _buildingPersistData!.cost.currency;

    protected override bool HasUse => IsOpen && (Price is null || CanPayPart);

    /// <summary>Whether the zone shows its price. While it doesn't, nobody can stand on it.</summary>
    bool IsOpen => _buildingPersistData is null or { available: true, unlocked: false };

    /// <summary>Whether advertisements are the price.</summary>
    bool IsRewarded => zoneType == CostType.Rewarded;

    /// <summary>Binds the building's record and shows what it says.</summary>
    public void SetBuildingData(BuildingPersistData? record)
    {
        _buildingPersistData = record;
        if (record is null) return;
        zoneType = record.cost.costType;
        zoneUI.SetIcon(record.IdleItem.icon);
        zoneUI.SetTitleText(record.IdleItem.title);
        zoneUI.SetLockTitleText(record.IdleItem.title);
        ToggleGroups(0);
        OnZoneTypeChange();
        if (zoneType == CostType.Free) Object.Active = false;
    }

    public void OnZoneTypeChange()
    {
        if (zoneType is not (CostType.Currency or CostType.Rewarded or CostType.Free)) return;
        if (zoneUI.rewardContainer) zoneUI.rewardContainer.Active = IsRewarded;
        if (zoneUI.currencyContainer) zoneUI.currencyContainer.Active = !IsRewarded;
        if (zoneType == CostType.Free) zoneUI.SetCostText("FREE!");
        if (!IsRewarded) return;
        actionStartDuration = waitDuration;
        zoneUI.SetProgressBar(0);
    }

    /// <summary>Shows the lock or the content, whichever the record asks for.</summary>
    public void ToggleGroups(float seconds)
    {
        if (_buildingPersistData is not { } record || !zoneUI.lockGroup || !zoneUI.contentGroup) return;
        bool isLocked = showLockImage && !record.available;
        zoneUI.lockGroup.Active = isLocked && !record.unlocked;
        if (isLocked) SetZoneClosed(zoneUI.contentGroup);
        else TweenZoneOpen(zoneUI.contentGroup, seconds);
    }

    /// <summary>Shows at once how far the building is paid.</summary>
    public void SetInitialFields(bool isClosed)
    {
        if (_buildingPersistData is not { } record) return;
        WriteTexts(record.cost);
        if (!IsRewarded) zoneUI.SetProgressBar(GetPaidShare(record.cost));
        if (!zoneUI.contentGroup) return;
        if (isClosed) SetZoneClosed(zoneUI.contentGroup);
        else SetZoneOpen(zoneUI.contentGroup);
    }

    /// <summary>
    /// Lets the bar follow what is paid and opens or closes the content.
    /// Called by the building whenever its record has changed, so in every frame of a payment.
    /// </summary>
    public void TweenFields(float animateDuration, bool isClosing)
    {
        if (_buildingPersistData is not { } record) return;
        WriteTexts(record.cost);
        if (!IsRewarded) zoneUI.TweenProgressBar(GetPaidShare(record.cost), dropDuration);
        if (!zoneUI.contentGroup) return;
        if (isClosing) TweenZoneClosed(zoneUI.contentGroup, animateDuration);
        else TweenZoneOpen(zoneUI.contentGroup, animateDuration);
    }

    public virtual void OnZoneAction(float progress)
    {
        if (IsRewarded) zoneUI.SetProgressBar(progress);
        if (isReady && building.IsAlive()) building.DropZoneHandle(this);
    }

    protected override void OnEnable() => onZoneAction.Add(OnZoneAction);

    protected override void OnDisable()
    {
        base.OnDisable();
        onZoneAction.Remove(OnZoneAction);
    }

    protected override void OnStart() => OnZoneTypeChange();

    /// <summary>Takes each step for leaving. Whoever stands here before there is a price, or without money, hasn't come for it.</summary>
    protected override void OnTriggerStay(Collider other)
    {
        if (!IsInteractor(other, out var interactor)) return;
        if (!HasUse) Ignore();
        else if (interactor.IsMoving) Leave();
        else base.OnTriggerStay(other);
    }

    void WriteTexts(in Cost cost)
    {
        if (IsRewarded) zoneUI.SetRewardText($"{cost.paidRewardAmount}/{cost.rewardAmount}");
        else if (cost.amount == 0) zoneUI.SetCostText("FREE!");
        else zoneUI.SetCostText(cost.RemainingAmount > 0 ? Currency.Write(cost.RemainingAmount.ToKiloFormat2()) : "");
    }

    static float GetPaidShare(in Cost cost) => cost.amount > 0 ? (float)cost.paidAmount / cost.amount : 0;
}
