namespace _Game.Scripts;

/// <summary>Takes the name at the staff room's zone from the configuration, on its first frame. Without one there is no label.</summary>
public sealed class RemoteHrTextSetter : Component
{
    public UiText text = null!;

    protected override void OnStart()
    {
        string name = LaundryRemoteConfig.Current.hrDropZoneText;
        if (string.IsNullOrEmpty(name)) text.Object.Active = false;
        else text.Text = name;
    }
}
