using _Game.Scripts.Carpet;
using PlovikStudio.ArcadeIdleSystem.Utils;
using Quenvar.Art.Carpet;

namespace _Game.Scripts;

/// <summary>
/// A machine that washes the carpet of whoever brings one, and is paid for it. The moments of its wash clip tell it how far it is;
/// the clip runs faster with each level.
/// </summary>
public sealed class SelfCarpetMachine : CarpetHolder
{
    const float StartPause = 0.3f, EndPause = 0.35f, NoteSeconds = 0.15f;

    /// <summary>The customer who waits for the carpet in the machine.</summary>
    public CarpetSelfCustomerBrain? carpetSelfCustomerBrain;

    public SelfCarpetMachineView cleaner = null!;

    /// <summary>The pile that gets what customers pay, and where the money jumps from.</summary>
    public CurrencyStorage currencyStorage = null!;
    public SceneObject moneyFirePos = null!;

    public void SetAnimationSpeed() =>
        cleaner.SpeedScale = persistData.currentLevel == 0 ? LaundryRemoteConfig.Current.selfCarpetDefaultSpeed : persistData.produceDuration;

    public override void OnBuildingLevelUpgrade(object? building)
    {
        base.OnBuildingLevelUpgrade(building);
        SetAnimationSpeed();
    }

    public override void OnAddItemToInputStorage(ResourceItem item)
    {
        SetAnimationSpeed();
        base.OnAddItemToInputStorage(item);
        Occupy();
        currentCarpetTextureData = CleanManager.Instance.GetSelfCarpetTextureData();
        cleaner.InsertCarpet(currentCarpetTextureData.design);
        CoroutineExecuter.InvokeDelayed(this, StartPause, cleaner.Wash);
    }

    /// <summary>Gives the clean carpet to its customer. One who has gone leaves it behind, and the money all the same.</summary>
    public override void OnCleaningFinished()
    {
        cleaner.RemoveCarpet();
        base.OnCleaningFinished();
        CoroutineExecuter.InvokeDelayed(this, EndPause, () =>
        {
            GenerateMoney();
            var customer = carpetSelfCustomerBrain;
            carpetSelfCustomerBrain = null;
            if (customer == null) return;
            customer.CustomerStacker.CollectResourceItem(outputStorage);
            customer.Exit();
        });
    }

    public void GenerateMoney() => currencyStorage.StartRoutine(currencyStorage.GenerateItems(
        currencyStorage.currencies[0].template!, moneyFirePos, LaundryRemoteConfig.Current.moneyCountPerSelfCarpet,
        ProduceMethod.JumpOut, NoteSeconds, itemValue: 1));

    protected override void OnCreate()
    {
        base.OnCreate();
        cleaner.OnWashed += () => CoroutineExecuter.InvokeDelayed(this, EndPause, OnCleaningFinished);
        SceneManager.WhenLeft(OnSceneLeft);
    }

    protected override void OnStart() => currencyStorage.eachCurrencyValue = LaundryRemoteConfig.Current.moneyValueInSelfCarpetMachines;

    /// <summary>Lets the waiting customer pay when the player leaves, although he then goes with his carpet.</summary>
    void OnSceneLeft(SceneType left)
    {
        if (carpetSelfCustomerBrain) GenerateMoney();
    }
}
