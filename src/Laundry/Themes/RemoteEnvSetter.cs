namespace _Game.Scripts;

/// <summary>Chooses between older and newer models when it is enabled.</summary>
public sealed class RemoteEnvSetter : Component
{
    public List<MeshView> oldObj = [];
    public List<SceneObject> newObj = [];

    protected override void OnEnable()
    {
        bool isNew = LaundryRemoteConfig.Current.newEnvActive;
        foreach (var view in oldObj) view.Enabled = !isNew;
        foreach (var shown in newObj) shown.Active = isNew;
    }
}
