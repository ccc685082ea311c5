namespace Quenvar.SceneBuilders;

/// <summary>A house of the town, through which one gets to a business.</summary>
/// <param name="AddForSale">Adds the house together with whatever sells it; without that it stands open.</param>
readonly record struct TownPlot(Business Business, MeshData Model, Vector3 Place, Func<SceneObject, TownPlot, IBuilding>? AddForSale = null)
{
    /// <summary>Where one stands to go into the house, and where one comes out.</summary>
    public Vector3 Door => Place + TownPlan.BeforeHouse;
    public Vector3 Exit => Door - new Vector3(0, 0, 3);
}
