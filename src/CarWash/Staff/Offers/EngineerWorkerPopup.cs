namespace _Game.Scripts;

public sealed class EngineerWorkerPopup : HireableWorkerPopup
{
    public override string ConfigKey => RewardedPopupKeys.CarwashEngineer;
}
