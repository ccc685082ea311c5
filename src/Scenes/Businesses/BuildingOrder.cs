namespace Quenvar.SceneBuilders;

/// <summary>Tells in which order buildings can be bought.</summary>
static class BuildingOrder
{
    /// <summary>Finds all buildings that are there for certain once this one is, itself among them.</summary>
    public static HashSet<Building> FindEarlier(Building building)
    {
        var earlier = new HashSet<Building> { building };
        AddEarlier(building);
        return earlier;

        void AddEarlier(Building later)
        {
            var enclosing = later.Object.Parent ? later.Object.Parent.FindInParents<Building>() : null;
            foreach (var needed in later.requireBuildings.Append(enclosing))
                if (needed && earlier.Add(needed)) AddEarlier(needed);
        }
    }
}
