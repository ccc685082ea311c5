namespace PlovikStudio.ArcadeIdleSystem.Items.EconomyCurrencies;

/// <summary>A piece with a place in the world.</summary>
public interface IResourceItem
{
    SceneObject Transform { get; }
    Currency Currency { get; }
}
