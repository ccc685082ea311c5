namespace _Game.Scripts;

/// <summary>Hides cloaks until an animation of their owner puts them on.</summary>
public sealed class CloakEnabler : Component
{
    public List<SceneObject> openingObjects = [];

    public void SetEnable(bool isShown)
    {
        foreach (var cloak in openingObjects) cloak.Active = isShown;
    }

    protected override void OnEnable() => SetEnable(false);
}
