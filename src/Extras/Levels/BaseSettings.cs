namespace PlovikStudio.Settings;

/// <summary>Base of settings that are found by their type.</summary>
public abstract class BaseSettings<T> where T : BaseSettings<T>
{
    /// <summary>Looked up at every call; null when there is none.</summary>
    public static T? Current => SharedSettings.Find<T>();
}
