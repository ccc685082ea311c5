using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace _Game.Scripts;

/// <summary>The money with which the car wash begins. Lies there once for each installation.</summary>
public sealed class CarwashMoneyPrize : CurrencyStorage
{
    const float ShrinkSeconds = 0.35f;

    /// <summary>Key in the preferences, which is 1 once the money is taken.</summary>
    public string key = "car_wash_money_1";

    /// <summary>Raised when somebody takes the money.</summary>
    public event Action? onCollected;

    public bool IsCollected => Preferences.GetInt(key) == 1;

    /// <summary>Puts the money there. Called by the tutorial, which begins with it.</summary>
    /// <param name="least">What the player needs to begin.</param>
    public void ResolveDependencies(int least)
    {
        if (IsCollected) Object.Active = false;
        else AddMoneyOnInstant(Math.Max(least, LaundryRemoteConfig.Current.carWashConfigs.onboardingMoney));
    }

    /// <summary>Lets the money lie there again, as if nobody had taken it.</summary>
    public void PutBack() => Preferences.SetInt(key, 0);

    public override bool CollectMoney()
    {
        if (!base.CollectMoney()) return false;
        RecordCollected();
        return true;
    }

    public override void CollectMoneyToTransform(SceneObject transform, Action? onComplete = null)
    {
        base.CollectMoneyToTransform(transform, onComplete);
        RecordCollected();
    }

    void RecordCollected()
    {
        StartRoutine(GoWhenEmpty());
        Preferences.SetInt(key, 1);
        Preferences.Flush();
        onCollected.Raise();
    }

    /// <summary>Removes the spot once it is empty, as nothing will ever lie here again.</summary>
    IEnumerator GoWhenEmpty()
    {
        while (HasMoney) yield return null;
        Object.PopOut(ShrinkSeconds);
    }
}
