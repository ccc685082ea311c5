namespace _Game.Scripts;

/// <summary>The looks of somebody who gets out of a car. Owned by its brain, which asks for another one each time.</summary>
public sealed class ToiletCustomerModelSelector
{
    public List<SceneObject> models = [];

    public void ActivateRandom() => RandomPicker.ShowOneOf(models);
}
