using System.Collections;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Zones;
using Quenvar.Art.Carpet;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>A station on which a carpet lies open, to be worked on by the player.</summary>
public abstract class LaidCarpetHolder : CarpetHolder
{
    const float BarSeconds = 0.1f;

    public LaidCarpet carpetModel = null!;

    /// <summary>What machines work on.</summary>
    public CarpetPaint paint = null!;

    /// <summary>How far the first and the second step are.</summary>
    public ProgressUI foamProgressUI = null!, waterProgressUI = null!;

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

    protected void RollUp()
    {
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
}
