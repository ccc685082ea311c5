using Quenvar.Art.Carpet;

namespace _Game.Scripts;

/// <summary>
/// A station that takes one dirty carpet at a time and hands it out clean. Its storages tell it what comes and goes;
/// each kind of station has its own work in between.
/// </summary>
public abstract class CarpetHolder : Building
{
    const float HandOverPause = 0.3f;

    public InputStorage inputStorage = null!;
    public OutputStorage outputStorage = null!;

    /// <summary>The kind of clean carpet that the station hands out.</summary>
    public Template<ResourceItem> cleanCarpet = null!;

    /// <summary>Says that the carpet can be taken.</summary>
    public ProgressUI doneProgressUI = null!;

    public event Action? onHasCarpetStateChanged;

    /// <summary>How the carpet on this station looks.</summary>
    public CarpetTextureData currentCarpetTextureData { get; protected set; } = null!;

    /// <summary>Whether a carpet is here, from the moment when it is dropped until it is handed out.</summary>
    public bool hasCarpet { get; private set; }

    /// <summary>Called when a dirty carpet was dropped here.</summary>
    public virtual void OnAddItemToInputStorage(ResourceItem item)
    {
        inputStorage.RemoveItemManually(item);
        Pool.Return(item);
    }

    /// <summary>Called when the carpet is ready to be worked on.</summary>
    public virtual void OnDirtyOpeningFinished() { }

    /// <summary>Hands the clean carpet out once it is rolled up, after a moment in which one sees it.</summary>
    public virtual void OnCleaningFinished()
    {
        SetHasCarpet(false);
        outputStorage.Object.Active = true;
        outputStorage.isAvailable1 = false;
        CoroutineExecuter.InvokeDelayed(this, HandOverPause, () => outputStorage.isAvailable1 = true);
        var item = Pool.Take(cleanCarpet, outputStorage.slots[0]);
        CarpetRoll.Dress(item.model!.Object, currentCarpetTextureData.design);
        outputStorage.AddItemInstantly(item);
        doneProgressUI.ShowUI();
    }

    /// <summary>Makes room for the next carpet when the clean one is gone.</summary>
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
        inputStorage.Object.Active = true;
        outputStorage.Object.Active = false;
    }

    /// <summary>Closes the station for other carpets while one is here.</summary>
    protected void Occupy()
    {
        inputStorage.Object.Active = false;
        SetHasCarpet(true);
    }

    void SetHasCarpet(bool isHere)
    {
        hasCarpet = isHere;
        onHasCarpetStateChanged.Raise();
    }
}
