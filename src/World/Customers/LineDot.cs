namespace Quenvar.World;

/// <summary>A place that one customer at a time walks to and stands on, facing as it does.</summary>
public abstract class LineDot : Component
{
    /// <summary>A customer stands on this place, or is on his way there.</summary>
    public bool isOccupied;

    /// <summary>Marks the place for whoever builds the scene; nobody else sees it.</summary>
    public SceneObject? model;

    protected override void OnCreate()
    {
        if (model) model.Active = false;
    }
}
