using _Game.Scripts.Carpet;

namespace _Game.Scripts;

public enum CarpetAreaStates { None, Dirty, Foamed, Cleaned }

/// <summary>A station for ordinary and VIP carpets: one is foamed all over and then rinsed.</summary>
public sealed class CarpetArea : CarpetStation
{
    /// <summary>Layers of the carpet: machines only work on it while it lies on theirs.</summary>
    public const string DirtyLayerName = "Dirty", FoamedLayerName = "Foamed";

    const float RinseDelay = 0.5f;

    public CarpetAreaStates carpetAreaStates;

    /// <summary>The share of the carpet that may be left over at the end of foaming and of rinsing.</summary>
    public float foamIntervalToComplete = 0.15f, waterIntervalToComplete = 0.01f;

    /// <summary>Particles over the carpet while it waits for foam, and while it waits for water.</summary>
    public ParticleEmitter dirtyFx = null!, cleanFx = null!;

    /// <summary>The station is for VIP carpets.</summary>
    public bool isVip;

    /// <summary>Raised when a carpet is under foam everywhere.</summary>
    public event Action? onFoamed;

    public override CarpetCleaningMachineType WantedMachine => carpetAreaStates switch
    {
        CarpetAreaStates.Dirty => CarpetCleaningMachineType.FoamerMachine,
        CarpetAreaStates.Foamed => CarpetCleaningMachineType.WaterCleanerMachine,
        _ => CarpetCleaningMachineType.None,
    };

    protected override CarpetWorkStep Step => carpetAreaStates == CarpetAreaStates.Dirty ? CarpetWorkStep.First : CarpetWorkStep.Second;

    public override void PreLoadCarpet()
    {
        CarpetCustomerController.Instance.clearNextVipCustomer = true;
        base.PreLoadCarpet();
    }

    /// <summary>Lays out the next carpet, dirty all over.</summary>
    public void CleanCarpet()
    {
        Lay(isVip ? CleanManager.Instance.GetVipCarpetTextureData() : CleanManager.Instance.GetCarpetTextureData());
        carpetAreaStates = CarpetAreaStates.Dirty;
    }

    public override void OnDirtyOpeningFinished() => TakeUpWork(CarpetWorkStep.First, 0);

    public override void OnCleaningFinished()
    {
        base.OnCleaningFinished();
        carpetAreaStates = CarpetAreaStates.Cleaned;
    }

    public override void OnTakeItemFromOutputStorage()
    {
        base.OnTakeItemFromOutputStorage();
        carpetAreaStates = CarpetAreaStates.None;
    }

    protected override void OnStart()
    {
        foamIntervalToComplete = LaundryRemoteConfig.Current.carpetFoamIntervalToComplete;
        waterIntervalToComplete = LaundryRemoteConfig.Current.carpetWaterCleanIntervalToComplete;
    }

    protected override void LayNextCarpet() => CleanCarpet();

    protected override void TakeUpWork(CarpetWorkStep step, float workLeft) =>
        StartRoutine(step == CarpetWorkStep.First ? WatchFoam() : WatchWater());

    IEnumerator WatchFoam()
    {
        carpetAreaStates = CarpetAreaStates.Dirty;
        cloth.BeginStep(DirtyLayerName, currentCarpetTextureData.dirtyTexture, currentCarpetTextureData.foamedTexture);
        dirtyFx.SetFlowing(true);
        yield return WatchProgress(foamProgressUI, currentCarpetTextureData.foamedTexture, foamIntervalToComplete);
        FinishFirstStep();
        dirtyFx.SetFlowing(false);
        onFoamed.Raise();
        yield return WatchWater();
    }

    IEnumerator WatchWater()
    {
        carpetAreaStates = CarpetAreaStates.Foamed;
        cleanFx.SetFlowing(true);
        cloth.BeginStep(FoamedLayerName, currentCarpetTextureData.foamedTexture, currentCarpetTextureData.cleanedTexture);
        yield return Wait.Seconds(RinseDelay);
        yield return WatchProgress(waterProgressUI, currentCarpetTextureData.cleanedTexture, waterIntervalToComplete);
        cleanFx.SetFlowing(false);
        RollUp();
    }
}
