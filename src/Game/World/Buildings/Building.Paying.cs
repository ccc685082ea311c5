using System.Collections;
using _Game.Scripts;
using PlovikStudio.Ads;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Zones;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

// How a building is paid and unlocked.
public partial class Building
{
    const string SpendLoop = "money_spend";

    /// <summary>Seconds in which the whole price drains.</summary>
    public float spendDuration = 1;

    public bool hasCustomSpendDuration;
    public float customSpendDuration = 2;

    /// <summary>Where the player is put when he has bought it, so that nothing opens around him.</summary>
    public SceneObject? moveCharacterOnUnlock;

    /// <summary>The part of a unit that is due but can't be taken yet.</summary>
    float _payment;

    bool _isUnlockedNow;

    /// <summary>Called by the zone when somebody has stood there long enough.</summary>
    public void DropZoneHandle(DropZone zone)
    {
        if (!zone.isReady || zone.isEntered || persistData.unlocked) return;
        var cost = persistData.cost;
        bool hasMoney = IdleInventory.Instance.state.GetCurrencyAmountBy(buildingItem.cost.currency!) > 0;
        if (zone.zoneType == CostType.Currency && cost.amount > 0 && hasMoney)
            StartRoutine(SpendMoney(zone));
        else if (zone.zoneType == CostType.Rewarded && cost.RemainingRewardAmount != 0)
            AdsManager.Instance.DisplayRewardedAd(OnAdvertisementEnded);
    }

    /// <summary>Takes whole units, a few in each frame, for as long as somebody stands still and has money.</summary>
    public IEnumerator SpendMoney(DropZone zone)
    {
        var currency = buildingItem.cost.currency!;
        if (SoundManager.Instance) SoundManager.Instance.PlayLoopingSound(SpendLoop);
        try
        {
            while (!persistData.unlocked && IdleInventory.Instance.state.GetCurrencyAmountBy(currency) > 0)
            {
                _payment += Clock.Delta * persistData.cost.amount / (hasCustomSpendDuration ? customSpendDuration : spendDuration);
                int due = (int)_payment;
                _payment -= due;
                yield return Wait.EndOfFrame;
                if (!zone.isReady) yield break;

                due = Math.Clamp(due, 0, Math.Max(0, persistData.cost.RemainingAmount));
                if (due > 0) persistData.cost.paidAmount += IdleInventory.SpendMoney(due, currency);
                CheckAdjustEvents();
                if (zone == dropZone && persistData.cost.RemainingAmount <= 0) UnlockByPlayer();
                else UpdateZones();
            }
        }
        finally
        {
            // Also when the building is switched off in the middle.
            SaveData();
            if (SoundManager.Instance) SoundManager.Instance.StopLoopingSound(SpendLoop);
        }
    }

    /// <summary>Unlocks it without a price.</summary>
    public void UnlockBuildingWithSave()
    {
        Object.Active = true;
        SetUnlocked();
        InvokeBuildingUnlocked();
        if (dropZone)
        {
            if (dropZone.zoneUI.contentGroup) dropZone.zoneUI.contentGroup.Active = false;
            if (dropZone.zoneUI.lockGroup) dropZone.zoneUI.lockGroup.Active = false;
        }
        UpdateZones(OpenUnlocked);
        SaveData();
    }

    /// <summary>Unlocks it without telling others or saving.</summary>
    public void UnlockBuilding()
    {
        SetUnlocked();
        TweenObjects();
        UpdateZones();
    }

    /// <summary>Sends an event to the attribution service.</summary>
    public void OnUnlock(int id) => BuildingReports.Attribute(id);

    void OnAdvertisementEnded(bool isWatched)
    {
        if (!isWatched || !this) return;
        persistData.cost.paidRewardAmount++;
        if (persistData.cost.RemainingRewardAmount <= 0) UnlockByPlayer();
        else UpdateZones();
        SaveData();
    }

    void UnlockByPlayer()
    {
        SetUnlocked();
        InvokeBuildingUnlocked();
        if (moveCharacterOnUnlock) SceneController.Instance.PlayerBrain.DoAction(PlayerBrain.Action.Lock, target: moveCharacterOnUnlock);
        UpdateZones(OpenUnlocked);
    }

    void SetUnlocked()
    {
        Init();
        isUnlocked = persistData.unlocked = _isUnlockedNow = true;
        CurrentState = State.Idle;
        onUnlocked.Raise();
    }

    void OpenUnlocked()
    {
        TweenObjects();
        CheckNextBuildings();
    }

    /// <summary>Reports how far the dearest room is paid: each step once, the lowest first.</summary>
    void CheckAdjustEvents()
    {
        if (persistData.id != "next_room") return;
        var sent = PersistManager.Instance.data.adjustEvents;
        int number = persistData.cost.paidAmount switch
        {
            >= 70_000 when !sent.didSentNextRoom70K => Mark(ref sent.didSentNextRoom70K, 11),
            >= 50_000 and < 70_000 when !sent.didSentNextRoom50K => Mark(ref sent.didSentNextRoom50K, 10),
            >= 30_000 and < 50_000 when !sent.didSentNextRoom30K => Mark(ref sent.didSentNextRoom30K, 9),
            >= 10_000 and < 30_000 when !sent.didSentNextRoom10K => Mark(ref sent.didSentNextRoom10K, 8),
            _ => 0,
        };
        if (number == 0) return;
        PersistManager.Instance.SaveData();
        BuildingReports.Attribute(number);

        static int Mark(ref bool flag, int number)
        {
            flag = true;
            return number;
        }
    }
}
