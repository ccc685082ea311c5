namespace PlovikStudio.Settings;

/// <summary>Base of settings that are found by their type.</summary>
public abstract class BaseSettings<T> where T : BaseSettings<T>
{
    /// <summary>The settings of this type, looked up at every call; null when there are none.</summary>
    public static T? Current => SharedSettings.Find<T>();
}
