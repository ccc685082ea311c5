namespace _Game.Scripts;

/// <summary>Stands somewhere.</summary>
public interface IHasTransform
{
    SceneObject Transform { get; }
}
