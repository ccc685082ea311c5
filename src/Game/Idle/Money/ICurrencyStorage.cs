namespace PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

/// <summary>A spot of the car wash that is paid into.</summary>
public interface ICurrencyStorage
{
    /// <summary>Starts to pay out all that lies there. False if there is nothing, or it is under way.</summary>
    bool CollectMoney();
}
