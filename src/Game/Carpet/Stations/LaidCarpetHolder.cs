using System.Collections;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Zones;
using Quenvar.Art.Carpet;

namespace _Game.Scripts;

/// <summary>A station on which a carpet lies open, to be worked on by the player.</summary>
public abstract class LaidCarpetHolder : CarpetHolder
{
    const float BarSeconds = 0.1f;

    /// <summary>Stars over a carpet that is halfway, and over one that is done.</summary>
    const int Some = 14, Many = 44;

    public LaidCarpet carpetModel = null!;

    /// <summary>What machines work on.</summary>
    public CarpetPaint paint = null!;

    /// <summary>How far the first and the second step are.</summary>
    public ProgressUI foamProgressUI = null!, waterProgressUI = null!;

    /// <summary>Stars all over the carpet.</summary>
    public ParticleBurst doneFx = null!;

    /// <summary>The machine that the carpet waits for at the moment.</summary>
    public abstract CarpetCleaningMachineType WantedMachine { get; }

    public override void OnAddItemToInputStorage(ResourceItem item)
    {
        base.OnAddItemToInputStorage(item);
        Unroll();
    }

    public override void OnCleaningFinished()
    {
        base.OnCleaningFinished();
        carpetModel.Object.Active = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        carpetModel.OnOpened = OnDirtyOpeningFinished;
        carpetModel.OnClosed = OnCleaningFinished;
        carpetModel.Object.Active = false;
    }

    /// <summary>A carpet is here from now on, whoever brought it.</summary>
    protected void Unroll()
    {
        SoundManager.Instance.PlaySound(SoundType.CarpetRoll);
        carpetModel.Object.Active = true;
        carpetModel.Unroll();
        Occupy();
    }

    /// <summary>The carpet is halfway: what is left of the first step follows by itself.</summary>
    protected void FinishHalf()
    {
        paint.Finish();
        Celebrate(Some, SoundType.MakeAvailable);
    }

    /// <summary>All is done: one sees the carpet as it should be, and then it is rolled up.</summary>
    protected void RollUp()
    {
        paint.Finish();
        Celebrate(Many, SoundType.CleaningComplete);
        SoundManager.Instance.PlaySound(SoundType.CarpetRoll);
        carpetModel.RollUp();
    }

    /// <summary>Lets a bar follow the work until hardly anything is left. It only moves forwards.</summary>
    protected IEnumerator Watch(ProgressUI bar, int look, float rest)
    {
        bar.SetProgressBar(0);
        bar.ShowUI();
        float shown = 0;
        while (paint.Covered(look) is var covered && covered < 1 - rest)
        {
            yield return Wait.EndOfFrame;
            if (covered <= shown) continue;
            shown = covered;
            bar.ChangeProgressBar(covered, BarSeconds);
        }
        bar.HideUI();
    }

    void Celebrate(int stars, SoundType sound)
    {
        carpetModel.Flash();
        doneFx.Count = stars;
        doneFx.Play();
        SoundManager.Instance.PlaySound(sound);
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
    }
}
