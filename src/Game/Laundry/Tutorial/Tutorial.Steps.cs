using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Tutorial;

// What the player has to do at each step, and what is pointed at next.
public sealed partial class Tutorial
{
    const int MachineInput = 1, MachineOutput = 2, RailEntry = 3, CashDesk = 4;
    const int DirtyLoad = 4, CleanLoad = 5;
    const float FocusSeconds = 1.2f;
    const int FocusPriority = 7;

    /// <summary>Goes on by one step at most.</summary>
    public void CheckState()
    {
        if (arrowList.Count == 0 || !arrowList[0]) return;
        var carried = stacker.allResItems;
        if (carried.Count > 0) arrowList[0].Active = false;
        switch (_tutorialCount)
        {
            case 0 when stacker.currentCapacity >= DirtyLoad && carried.Count > 0 && carried[0].currency == dirtyItem:
                _tutorialCount = 1;
                Report("dirty_drop_zone");
                PointAt(MachineInput);
                ChangeCamera(targetList[MachineInput].Parent);
                break;
            case 1 when HasWashed():
                _tutorialCount = 2;
                onOnboardingNext.Raise();
                Report("clean_drag_zone");
                PointAt(MachineOutput);
                ChangeCamera(currentTarget);
                break;
            case 2 when carried.Count > 0 && carried[^1].currency == cleanItem && (stacker.currentCapacity >= CleanLoad || IsMachineEmpty()):
                _tutorialCount = 3;
                Report("clean_rail_drop_zone");
                onOnboardingNext.Raise();
                PointAt(RailEntry);
                ChangeCamera(targetList[RailEntry].Parent);
                break;
            case 3 when !stacker.ownedCurrencies.Contains(cleanItem):
                Complete();
                break;
        }
    }

    /// <summary>Lets the camera visit a place that has a view of its own, unless a line leads the player.</summary>
    public void ChangeCamera(SceneObject? place)
    {
        var shot = HasLine || !place ? null : place!.FindInChildren<CameraShot>();
        if (shot) GameManager.Instance.CameraHandler.ShowObject(shot, FocusSeconds, FocusPriority);
    }

    /// <summary>All is learnt; only the way to the money is left to be shown.</summary>
    void Complete()
    {
        AnalyticsManager.Instance.SendTutorialDoneEvent(SceneType.Laundry);
        PersistManager.Instance.IsOnboardingDone = true;
        onOnboardingDone.Raise();
        onLaundryBoardingDone.Raise();
        Report("cashier_zone");
        PointAt(CashDesk);
        playerArrow.Active = false;
        tutorialIsActive = false;
        onOnboardingReallyDone.Raise();
        ChangeCamera(currentTarget);
    }

    void PointAt(int index)
    {
        currentTarget = arrowLooker.target = targetList[index];
        LeadTo(currentTarget);
        ShowArrow(index - 1, false);
        if (IsOnScreen) ScreenArrow.target = currentTarget;
        else ShowArrow(index, true);
    }

    /// <summary>Whoever brought fewer clothes would wait for the rest in vain.</summary>
    bool IsMachineEmpty()
    {
        var machine = targetList[MachineOutput].FindInParents<WashMachine>();
        return machine && !machine.IsWashing && machine.controllersOnBand.Count == 0
            && machine.inputStorage.currentState == Storage.State.Empty
            && machine.outputStorage.currentState == Storage.State.Empty && machine.outputStorage.ArrivingCount == 0;
    }

    /// <summary>Whoever waits at the table has the clothes in hand before they lie there.</summary>
    bool HasWashed()
    {
        if (stacker.ownedCurrencies.Contains(cleanItem)) return true;
        var output = targetList[MachineOutput].Parent is var place && place ? place.FindInChildren<OutputStorage>() : null;
        return output && output.items.Count > 0;
    }

    static void Report(string step) => AnalyticsManager.Instance.SendEvent("tutorial", new() { ["item_name"] = step });
}
