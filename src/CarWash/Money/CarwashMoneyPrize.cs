using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace _Game.Scripts;

/// <summary>The money with which the car wash begins. Lies there once for each installation.</summary>
public sealed class CarwashMoneyPrize : CurrencyStorage
{
    const float GoSeconds = 0.35f;

    /// <summary>In the preferences, 1 once it is taken.</summary>
    public string key = "car_wash_money_1";

    /// <summary>Somebody takes it.</summary>
    public event Action? onCollected;

    public bool IsCollected => Preferences.GetInt(key) == 1;

    /// <summary>Called by the lesson, which begins with it.</summary>
    public void ResolveDependencies()
    {
        if (IsCollected) Object.Active = false;
        else AddMoneyOnInstant(GameManager.configs.carWashConfigs.onboardingMoney);
    }

    /// <summary>As if nobody had taken it.</summary>
    public void PutBack() => Preferences.SetInt(key, 0);

    public override bool CollectMoney()
    {
        if (!base.CollectMoney()) return false;
        NoteCollected();
        return true;
    }

    public override void CollectMoneyToTransform(SceneObject transform, Action? onComplete = null)
    {
        base.CollectMoneyToTransform(transform, onComplete);
        NoteCollected();
    }

    /// <summary>Nothing will ever lie here again.</summary>
    IEnumerator GoWhenEmpty()
    {
        while (HasMoney) yield return null;
        Object.PopOut(GoSeconds);
    }

    void NoteCollected()
    {
        StartRoutine(GoWhenEmpty());
        Preferences.SetInt(key, 1);
        Preferences.Flush();
        onCollected.Raise();
    }
}
