/*
 * Takes a torn carpet through two steps, each a change of look on the cloth: torn to mended, then
 * mended to painted. Once the carpet lies open, TakeUpWork starts coroutines that watch the
 * covered share and move repairCarpetStates on, which WantedMachine and Step read. A restored
 * carpet also enters through TakeUpWork, at either step.
 */
namespace _Game.Scripts;

public enum RepairCarpetStates { Idle, Dirty, Repaired, Painted }

/// <summary>A station for torn carpets: one is mended and then painted. What is torn glows until somebody begins.</summary>
public sealed class RepairCarpetArea : CarpetStation
{
    /// <summary>Layers of the carpet: machines only work on it while it lies on theirs.</summary>
    public const string TornLayerName = "Torn", MendedLayerName = "Mended";

    const float HighlightDelay = 1, HighlightSeconds = 1.3f, HighlightStrength = 0.1f, WatchDelay = 0.5f, BegunShare = 0.01f;

    static readonly Wait WatchWait = Wait.Seconds(WatchDelay);

    public RepairCarpetStates repairCarpetStates;

    Tween _highlight;

    public override CarpetCleaningMachineType WantedMachine => repairCarpetStates switch
    {
        RepairCarpetStates.Dirty => CarpetCleaningMachineType.RepairMachine,
        RepairCarpetStates.Repaired => CarpetCleaningMachineType.PaintMachine,
        _ => CarpetCleaningMachineType.None,
    };

    /// <summary>
    /// A carpet still unrolling is Idle and so is kept as First. Painted also maps to First, but
    /// RollUp has set _isDone by then, which ToKeptCarpet checks before Step.
    /// </summary>
    protected override CarpetWorkStep Step => repairCarpetStates == RepairCarpetStates.Repaired ? CarpetWorkStep.Second : CarpetWorkStep.First;

    /// <summary>Lays out the next carpet, torn all over.</summary>
    public void CleanCarpet() => Lay(CleanManager.Instance.GetRepairCarpetTextureData());

    public override void OnDirtyOpeningFinished() => TakeUpWork(CarpetWorkStep.First, 0);

    public override void OnTakeItemFromOutputStorage()
    {
        base.OnTakeItemFromOutputStorage();
        repairCarpetStates = RepairCarpetStates.Idle;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _highlight.Kill();
    }

    protected override void LayNextCarpet() => CleanCarpet();

    /// <summary>
    /// Ignores workLeft, since progress here is read from the cloth alone.
    /// </summary>
    protected override void TakeUpWork(CarpetWorkStep step, float workLeft)
    {
        if (step == CarpetWorkStep.Second)
        {
            StartRoutine(WatchPaint());
            return;
        }
        int highlighted = currentCarpetTextureData.highlightTexture;
        // Pulses from 0 to 0.1 and back in 2.6 seconds, without end until killed; killing it also
        // clears the highlight.
        _highlight = Tween
            .To(carpetModel, static _ => 0f, (carpet, strength) => carpet.SetHighlight(highlighted, strength), HighlightStrength, HighlightSeconds)
            .Delay(HighlightDelay).Ease(Ease.Linear).Loops(-1, LoopKind.Yoyo).OnKill(() => carpetModel.SetHighlight(highlighted, 0));
        repairCarpetStates = RepairCarpetStates.Dirty;
        cloth.BeginStep(TornLayerName, currentCarpetTextureData.dirtyTexture, currentCarpetTextureData.foamedTexture);
        StartRoutine(WatchRepair());
        StartRoutine(WatchBeginning());
    }

    IEnumerator WatchRepair()
    {
        yield return WatchWait;
        // Returns once the mended share reaches 1 minus the configured leftover: with 0.05, for
        // example, at 95 percent.
        yield return WatchProgress(foamProgressUI, currentCarpetTextureData.foamedTexture,
            LaundryRemoteConfig.Current.carpetRepairIntervalToComplete);
        FinishFirstStep();
        yield return WatchPaint();
    }

    IEnumerator WatchPaint()
    {
        // Must follow FinishStep, which resets the layer. Torn remains still turn mended, because
        // FinishStep has stored their looks separately; at 3.5 shares a second that takes about
        // 0.29 seconds, less than the wait below.
        cloth.BeginStep(MendedLayerName, currentCarpetTextureData.foamedTexture, currentCarpetTextureData.cleanedTexture);
        repairCarpetStates = RepairCarpetStates.Repaired;
        yield return WatchWait;
        yield return WatchProgress(waterProgressUI, currentCarpetTextureData.cleanedTexture,
            LaundryRemoteConfig.Current.carpetPaintCleanIntervalToComplete);
        repairCarpetStates = RepairCarpetStates.Painted;
        RollUp();
    }

    /// <summary>Ends the glow of what is torn at the first real progress, not at a mere touch.</summary>
    IEnumerator WatchBeginning()
    {
        while (cloth.GetCoveredShare(currentCarpetTextureData.foamedTexture) < BegunShare) yield return Wait.EndOfFrame;
        // A carpet restored with at least 1 percent mended gets here without waiting for new work.
        _highlight.Kill();
    }
}
