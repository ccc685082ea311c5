namespace _Game.Scripts;

/// <summary>Hires the first engineer.</summary>
public sealed class EngineerWorkerPopup : HireableWorkerPopup
{
    public override string ConfigKey => RewardedPopupKeys.CarwashEngineer;
}
