using System.Collections;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.ArcadeIdleSystem.Zones;
using Quenvar.Art.Carpet;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// A station on which one carpet at a time is unrolled, worked on and rolled up again. Its storages tell it what comes and goes, the carpet
/// when it lies open and when it is rolled up; each kind of station has its own work in between.
/// </summary>
public abstract class CarpetHolder : Building
{
    const float HandOverPause = 0.3f, BarSeconds = 0.1f;

    /// <summary>How the carpet looks that lies here.</summary>
    public CarpetTextureData currentCarpetTextureData = null!;

    public InputStorage inputStorage = null!;
    public OutputStorage outputStorage = null!;

    /// <summary>What comes out.</summary>
    public Template<ResourceItem> cleanCarpet = null!;

    public LaidCarpet carpetModel = null!;

    /// <summary>What machines work on.</summary>
    public CarpetPaint paint = null!;

    /// <summary>How far the first and the second step are, and a sign that the carpet can be taken.</summary>
    public ProgressUI foamProgressUI = null!, waterProgressUI = null!, doneProgressUI = null!;

    public event Action? onHasCarpetStateChanged;

    /// <summary>From the moment a carpet is dropped here until it is handed out.</summary>
    public bool hasCarpet { get; private set; }

    /// <summary>The machine that the carpet waits for at the moment.</summary>
    public virtual CarpetCleaningMachineType WantedMachine => CarpetCleaningMachineType.None;

    /// <summary>A dirty carpet was dropped here.</summary>
    public virtual void OnAddItemToInputStorage(ResourceItem item)
    {
        inputStorage.RemoveItemManually(item);
        Pool.Return(item);
        Unroll();
    }

    /// <summary>The carpet lies open.</summary>
    public virtual void OnDirtyOpeningFinished() { }

    /// <summary>The carpet is rolled up: it can be taken, after a moment in which one sees it.</summary>
    public virtual void OnCleaningFinished()
    {
        SetHasCarpet(false);
        carpetModel.Object.Active = false;
        outputStorage.Object.Active = true;
        outputStorage.isAvailable1 = false;
        CoroutineExecuter.InvokeDelayed(this, HandOverPause, () => outputStorage.isAvailable1 = true);
        var item = Pool.Take(cleanCarpet, outputStorage.slots[0]);
        CarpetLook.Dress(item.model!.Object, currentCarpetTextureData.colours);
        outputStorage.AddItemInstantly(item);
        doneProgressUI.ShowUI();
    }

    /// <summary>The clean carpet is gone: there is room for the next one.</summary>
    public virtual void OnTakeItemFromOutputStorage()
    {
        doneProgressUI.HideUI();
        outputStorage.Object.Active = false;
        inputStorage.Object.Active = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        inputStorage.onAddItem.Add(OnAddItemToInputStorage);
        outputStorage.onTakeItem.Add(_ => OnTakeItemFromOutputStorage());
        carpetModel.OnOpened = OnDirtyOpeningFinished;
        carpetModel.OnClosed = OnCleaningFinished;
        carpetModel.Object.Active = false;
        inputStorage.Object.Active = true;
        outputStorage.Object.Active = false;
    }

    /// <summary>A carpet is here from now on, whoever brought it.</summary>
    protected void Unroll()
    {
        SoundManager.Instance.PlaySound(SoundType.CarpetRoll);
        inputStorage.Object.Active = false;
        carpetModel.Object.Active = true;
        carpetModel.Unroll();
        SetHasCarpet(true);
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

    void SetHasCarpet(bool isHere)
    {
        hasCarpet = isHere;
        onHasCarpetStateChanged.Raise();
    }
}
