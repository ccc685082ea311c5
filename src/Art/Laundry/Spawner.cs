namespace PlovikStudio.Utilities;

/// <summary>Marks a slot that was generated empty.</summary>
public sealed class DebuggableGizmos : Component;

/// <summary>Sets out slots in columns and rows that rise like steps. Called by whoever builds the scene.</summary>
public sealed class Spawner : Component
{
    /// <summary>Makes each slot; without it a slot is an empty object.</summary>
    public Action<SceneObject>? template;

    public int width = 5, height = 5;
    public Vector3 offset = Vector3.One;
    public SceneObject[,] grid = new SceneObject[0, 0];

    /// <summary>Sets out all slots anew. Replaces everything below this object.</summary>
    public void Generate()
    {
        while (Object.ChildCount > 0) Scenes.DestroyNow(Object.Child(0));
        grid = new SceneObject[width, height];
        for (int column = 0; column < width; column++)
            for (int row = 0; row < height; row++)
                grid[column, row] = Scenes.Create($"({column},{row})", Object, template ?? (static slot => slot.Add<DebuggableGizmos>()));
        Reposition();
    }

    /// <summary>Moves the slots to their places after the offset was changed.</summary>
    public void Reposition()
    {
        for (int column = 0; column < grid.GetLength(0); column++)
            for (int row = 0; row < grid.GetLength(1); row++) grid[column, row].LocalPosition = offset * new Vector3(column, row, row);
    }
}
