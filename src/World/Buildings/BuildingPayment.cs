namespace Quenvar.World;

/// <summary>Takes the price of a building from whoever stands in its zone. Owned by the building, which is told when all is paid.</summary>
sealed class BuildingPayment(Building building)
{
    readonly OngoingPayment _ongoing = new();

    /// <summary>The part of a unit of money that is due but can't be taken yet.</summary>
    float _dueFraction;

    bool _isRunning;

    ref Cost Cost => ref building.persistData.cost;

    float SpendSeconds => building.hasCustomSpendDuration ? building.customSpendDuration : building.spendDuration;

    /// <summary>Nothing is left to pay: the building costs nothing, or its price has fallen since a part of it was paid.</summary>
    bool IsPaid => (Cost.costType == CostType.Rewarded ? Cost.RemainingRewardAmount : Cost.RemainingAmount) <= 0;

    /// <summary>Starts to take the price when somebody has stood in the zone long enough.</summary>
    public void Begin(DropZone zone)
    {
        if (!zone.isReady || !building.persistData.available || building.persistData.unlocked) return;
        if (IsPaid)
        {
            building.UnlockByPlayer();
            building.SaveData();
        }
        else if (zone.CanPayPart && !_isRunning) building.StartRoutine(Spend(zone));
        else if (zone.zoneType == CostType.Rewarded && Cost.RemainingRewardAmount != 0) BuildingEvents.AskForAd(OnAdEnded);
    }

    /// <summary>Takes whole units of money, a few in each frame, for as long as somebody stands still and has some.</summary>
    public IEnumerator Spend(DropZone zone)
    {
        _isRunning = true;
        _ongoing.Set(true);
        try
        {
            while (zone.CanPayPart)
            {
                _dueFraction += Clock.Delta * Cost.amount / SpendSeconds;
                int due = (int)_dueFraction;
                _dueFraction -= due;
                yield return Wait.EndOfFrame;
                if (!zone.isReady) yield break;
                due = Math.Min(due, Cost.RemainingAmount);
                if (due > 0) Take(due, zone);
            }
        }
        finally
        {
            // Also when the building is switched off in the middle.
            _isRunning = false;
            building.SaveData();
            _ongoing.Set(false);
        }
    }

    void Take(int amount, DropZone zone)
    {
        Cost.paidAmount += IdleInventory.SpendMoney(amount, building.buildingItem.cost.currency!);
        if (building.buildingItem.reportsPayment) BuildingReports.SendPaidMilestone(Cost.paidAmount);
        if (zone == building.dropZone && Cost.RemainingAmount <= 0) building.UnlockByPlayer();
        else building.UpdateZones();
    }

    void OnAdEnded(bool isWatched)
    {
        if (!isWatched || !building) return;
        Cost.paidRewardAmount++;
        if (Cost.RemainingRewardAmount <= 0) building.UnlockByPlayer();
        else building.UpdateZones();
        building.SaveData();
    }
}
