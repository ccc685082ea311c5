namespace _Game.Scripts;

/// <summary>A part of the interface that belongs to one of its looks. Changes it only when told to.</summary>
public class RemoteUISetter : Component
{
    public UIType currentUIType;

    public UIType UIType => currentUIType;

    protected bool IsActive => LaundryRemoteConfig.Current.activeUIType == currentUIType;

    protected static bool IsDefault => LaundryRemoteConfig.Current.activeUIType == UIType.Default;

    public virtual void ConfigUI() => Object.Active = IsActive;
}
