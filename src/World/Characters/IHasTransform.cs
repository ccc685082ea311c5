namespace _Game.Scripts;

/// <summary>Something that stands at a place in the world.</summary>
public interface IHasTransform
{
    SceneObject Transform { get; }
}
