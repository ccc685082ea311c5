namespace PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

/// <summary>
/// Money that lies there once for each installation, if the configuration offers it. Its owner resolves it at creation and opens it later.
/// </summary>
public sealed class OneTimeMoneyPrize : CurrencyStorage
{
    const float OpenSeconds = 0.5f;

    /// <summary>Key of the money in the configuration, and in the preferences once it is taken.</summary>
    public string Key = "map_selection_money_1";

    public int givenMoney;

    bool _isActive;

    public void Resolve()
    {
        var prize = LaundryRemoteConfig.Current.oneTimePrizeConfigs.GetValueOrDefault(Key);
        bool isTaken = Preferences.GetInt(Key) == 1;
        if (prize is not { isActive: true } || isTaken)
        {
            Object.Active = false;
            return;
        }
        _isActive = true;
        givenMoney = prize.givenMoney;
        AddMoneyOnInstant(givenMoney);
    }

    public void TweenOpen()
    {
        if (!_isActive) return;
        Object.Active = true;
        this.ScaleTo(1, OpenSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    public override IEnumerator CollectMoneyCoroutine()
    {
        Preferences.SetInt(Key, 1);
        Preferences.Flush();
        return base.CollectMoneyCoroutine();
    }
}
