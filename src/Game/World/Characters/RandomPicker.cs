namespace _Game.Scripts;

/// <summary>Shows one of several things, another one each time it is switched on.</summary>
public sealed class RandomPicker : Component
{
    public List<SceneObject> elements = [];

    public static void ShowOneOf(List<SceneObject> elements)
    {
        foreach (var element in elements) element.Active = false;
        if (elements.Count > 0) elements[Rng.Looks.Int(0, elements.Count)].Active = true;
    }

    protected override void OnEnable() => ShowOneOf(elements);
}

/// <summary>The looks of somebody who gets out of a car. Owned by its brain, which asks for another one each time.</summary>
public sealed class ToiletCustomerModelSelector
{
    public List<SceneObject> models = [];

    public void ActivateRandom() => RandomPicker.ShowOneOf(models);
}
