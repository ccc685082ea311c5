using Quenvar.Art.Carpet;

namespace Quenvar.Carpet;

/// <summary>A station on which a carpet lies open, to be worked on by the player.</summary>
public abstract class CarpetStation : CarpetHolder
{
    const float BarSeconds = 0.1f;

    /// <summary>Number of stars over a carpet that is halfway, and over one that is done.</summary>
    const int HalfwayStars = 14, DoneStars = 44;

    public LaidCarpetView carpetModel = null!;

    /// <summary>The cloth on which machines work.</summary>
    public CarpetCloth cloth = null!;

    /// <summary>Bars that show how far the first and the second step are.</summary>
    public ProgressUI foamProgressUI = null!, waterProgressUI = null!;

    /// <summary>Stars all over the carpet.</summary>
    public ParticleEmitter doneFx = null!;

    bool _isDone;

    /// <summary>The machine that the carpet waits for at the moment.</summary>
    public abstract CarpetCleaningMachineType WantedMachine { get; }

    /// <summary>How far the work on an open carpet is.</summary>
    protected abstract CarpetWorkStep Step { get; }

    /// <summary>What is left of the present step, for stations that measure more than the cloth shows.</summary>
    protected virtual float WorkLeft => 0;

    public override void OnAddItemToInputStorage(ResourceItem item)
    {
        base.OnAddItemToInputStorage(item);
        LayNextCarpet();
        Unroll();
    }

    /// <summary>Lays a carpet out that nobody has brought.</summary>
    public virtual void PreLoadCarpet()
    {
        LayNextCarpet();
        Unroll();
    }

    /// <summary>The carpet on this station, to be kept while the player is elsewhere; null if there is none.</summary>
    public KeptCarpet? ToKeptCarpet()
    {
        if (hasCarpet) return new(currentCarpetTextureData, _isDone ? CarpetWorkStep.Done : Step, cloth.Cells, WorkLeft);
        return outputStorage.items.Count > 0 ? new(currentCarpetTextureData, CarpetWorkStep.Done, [], WorkLeft: 0) : null;
    }

    /// <summary>Puts a carpet back as it was left.</summary>
    public void Restore(KeptCarpet carpet)
    {
        inputStorage.Object.Active = false;
        if (carpet.Step == CarpetWorkStep.Done)
        {
            currentCarpetTextureData = carpet.Look;
            OnCleaningFinished();
            return;
        }
        Lay(carpet.Look);
        cloth.Restore(carpet.Cells);
        carpetModel.Object.Active = true;
        carpetModel.OpenShare = 1;
        Occupy();
        TakeUpWork(carpet.Step, carpet.WorkLeft);
    }

    public override void OnCleaningFinished()
    {
        base.OnCleaningFinished();
        carpetModel.Object.Active = false;
    }

    /// <summary>Takes the next carpet of the station's kind, as bad as it comes, with <see cref="Lay"/>.</summary>
    protected abstract void LayNextCarpet();

    /// <summary>Takes up the work on a carpet that lies open, at the beginning of a step or somewhere in it.</summary>
    protected abstract void TakeUpWork(CarpetWorkStep step, float workLeft);

    protected override void OnCreate()
    {
        base.OnCreate();
        carpetModel.OnOpened += OnDirtyOpeningFinished;
        carpetModel.OnClosed += OnCleaningFinished;
        carpetModel.Object.Active = false;
    }

    /// <summary>Shows a carpet in place of the last one, with nothing done to it.</summary>
    protected void Lay(CarpetTextureData look)
    {
        currentCarpetTextureData = look;
        carpetModel.ShowCarpet(look.design, isClean: false, isTorn: look is RepairTextureData);
        cloth.Restart(look.dirtyTexture);
    }

    /// <summary>Ends the first step of the work: what is left of it follows by itself.</summary>
    protected void FinishFirstStep()
    {
        cloth.FinishStep();
        Celebrate(HalfwayStars, SoundType.MakeAvailable);
    }

    /// <summary>Ends the work: one sees the carpet as it should be, and then it is rolled up.</summary>
    protected void RollUp()
    {
        _isDone = true;
        cloth.FinishStep();
        Celebrate(DoneStars, SoundType.CleaningComplete);
        SoundManager.Instance.PlaySound(SoundType.CarpetRoll);
        carpetModel.RollUp();
    }

    /// <summary>Lets a bar follow the work until hardly anything is left. It only moves forwards.</summary>
    protected IEnumerator WatchProgress(ProgressUI bar, int look, float leftoverShare)
    {
        bar.SetProgressBar(0);
        bar.ShowUI();
        float shown = 0;
        while (true)
        {
            float covered = cloth.GetCoveredShare(look);
            if (covered >= 1 - leftoverShare) break;
            yield return Wait.EndOfFrame;
            if (covered <= shown) continue;
            shown = covered;
            bar.ChangeProgressBar(covered, BarSeconds);
        }
        bar.HideUI();
    }

    void Unroll()
    {
        _isDone = false;
        SoundManager.Instance.PlaySound(SoundType.CarpetRoll);
        carpetModel.Object.Active = true;
        carpetModel.Unroll();
        Occupy();
    }

    void Celebrate(int stars, SoundType sound)
    {
        carpetModel.Flash();
        doneFx.StartCount = stars;
        doneFx.Play();
        SoundManager.Instance.PlaySound(sound);
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
    }
}
