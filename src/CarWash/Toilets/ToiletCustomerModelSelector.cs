namespace _Game.Scripts;

/// <summary>Chooses the looks of somebody who gets out of a car. Owned by the driver, who asks for other ones each time.</summary>
public sealed class ToiletCustomerModelSelector
{
    public List<SceneObject> models = [];

    public void ActivateRandom() => RandomPicker.ShowOneOf(models);
}
