namespace _Game.Scripts;

/// <summary>Shows one of several things, another one each time it is switched on.</summary>
public sealed class RandomPicker : Component
{
    public List<SceneObject> elements = [];

    public static void ShowOneOf(List<SceneObject> elements)
    {
        foreach (var element in elements) element.Active = false;
        if (elements.Count > 0) elements[GameRandom.Cosmetic.Int(0, elements.Count)].Active = true;
    }

    protected override void OnEnable() => ShowOneOf(elements);
}
