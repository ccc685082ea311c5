using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Shows one of several things, another one each time it is switched on.</summary>
public sealed class RandomPicker : Component
{
    public List<SceneObject> elements = [];

    protected override void OnEnable()
    {
        foreach (var element in elements) element.Active = false;
        if (elements.Count > 0) elements[Rng.Int(0, elements.Count)].Active = true;
    }
}
