/*
 * Runs a torn carpet through two jobs, mending and painting. Bringing or preloading one unrolls it
 * and gives it a look; once it lies open, one routine follows the work and another ends the glow
 * at the first real progress. The state moves from Dirty over Repaired to Painted as WatchRepair
 * advances, and WantedMachine is derived from it. Taking the finished carpet sets it back to Idle.
 */
using System.Collections;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.Managers;

namespace _Game.Scripts;

/// <summary>
/// Idle lasts until the carpet lies fully open, and Painted until it has been taken from the
/// output.
/// </summary>
public enum RepairCarpetStates { Idle, Dirty, Repaired, Painted }

/// <summary>A station for torn carpets: one is mended and then painted. It glows until somebody begins.</summary>
public sealed class RepairCarpetArea : LaidCarpetHolder
{
    /// <summary>Machines work on the carpet while it lies on their layer.</summary>
    public const string Torn = "Torn", Mended = "Mended";

    const float HighlightDelay = 1, HighlightSeconds = 1.3f, HighlightStrength = 0.1f, WatchDelay = 0.5f, Begun = 0.01f;

    static readonly Wait BeforeWatching = Wait.Seconds(WatchDelay);

    public RepairCarpetStates repairCarpetStates;

    Tween _highlight;

    /// <summary>
    /// No machine is wanted while the carpet unrolls, rolls up or waits to be taken.
    /// </summary>
    public override CarpetCleaningMachineType WantedMachine => repairCarpetStates switch
    {
        RepairCarpetStates.Dirty => CarpetCleaningMachineType.RepairMachine,
        RepairCarpetStates.Repaired => CarpetCleaningMachineType.PaintMachine,
        _ => CarpetCleaningMachineType.None,
    };

    public override void OnAddItemToInputStorage(ResourceItem item)
    {
        base.OnAddItemToInputStorage(item);
        // The base call has started the unrolling; the look has to be chosen before that ends,
        // because OnDirtyOpeningFinished reads it.
        CleanCarpet();
    }

    /// <summary>Lays a torn carpet out that nobody has brought.</summary>
    public void PreLoadCarpet()
    {
        Unroll();
        CleanCarpet();
    }

    /// <summary>The next carpet, torn all over.</summary>
    public void CleanCarpet()
    {
        currentCarpetTextureData = CleanManager.Instance.GetRepairCarpetTextureData();
        carpetModel.Show(currentCarpetTextureData.colours, isClean: false, isTorn: true);
        paint.Restart(currentCarpetTextureData.dirtyTexture);
    }

    public override void OnDirtyOpeningFinished()
    {
        // The loop has no end of its own, so it runs until killed, and the kill callback puts the
        // glow back to 0. After 1 second it swings between 0 and 0.1, 1.3 seconds each way.
        _highlight = Tween.To(carpetModel, static _ => 0f, static (carpet, strength) => carpet.Glow = strength, HighlightStrength, HighlightSeconds)
            .Delay(HighlightDelay).Ease(Ease.Linear).Loops(-1, LoopKind.Yoyo).OnKill(() => carpetModel.Glow = 0);
        repairCarpetStates = RepairCarpetStates.Dirty;
        paint.Await(Torn, currentCarpetTextureData.dirtyTexture, currentCarpetTextureData.foamedTexture);
        StartRoutine(WatchRepair());
        // Runs beside WatchRepair, so the glow can end long before the first job is complete.
        StartRoutine(WatchBeginning());
    }

    public override void OnTakeItemFromOutputStorage()
    {
        base.OnTakeItemFromOutputStorage();
        repairCarpetStates = RepairCarpetStates.Idle;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Nothing else would stop the endless glow if the station is switched off before work
        // begins.
        _highlight.Kill();
    }

    IEnumerator WatchRepair()
    {
        var configs = GameManager.configs;
        yield return BeforeWatching;
        // The interval is the share that may stay undone: at 0.1, the bar closes once 0.9 of the
        // carpet is covered.
        yield return Watch(foamProgressUI, currentCarpetTextureData.foamedTexture, configs.carpetRepairIntervalToComplete);
        FinishHalf();
        // The look just reached becomes the starting point of the second job, and the layer
        // changes from Torn to Mended.
        paint.Await(Mended, currentCarpetTextureData.foamedTexture, currentCarpetTextureData.cleanedTexture);
        repairCarpetStates = RepairCarpetStates.Repaired;
        yield return BeforeWatching;
        yield return Watch(waterProgressUI, currentCarpetTextureData.cleanedTexture, configs.carpetPaintCleanIntervalToComplete);
        // Set before rolling up, so that no machine is asked for while the carpet closes.
        repairCarpetStates = RepairCarpetStates.Painted;
        RollUp();
    }

    /// <summary>Only real progress ends the glow, not a mere touch.</summary>
    IEnumerator WatchBeginning()
    {
        while (paint.Covered(currentCarpetTextureData.foamedTexture) < Begun) yield return Wait.EndOfFrame;
        _highlight.Kill();
    }
}
