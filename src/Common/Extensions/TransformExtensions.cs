namespace PlovikStudio.Utilities.Extensions;

/// <summary>Turning objects towards or away from others, and finding children by name, inactive ones included.</summary>
public static class TransformExtensions
{
    public static void LookAt(this SceneObject node, SceneObject target) => node.Rotation = node.GetLookAtRotation(target);

    public static Quaternion GetLookAtRotation(this SceneObject node, Vector3 target) =>
        Rotations.LookRotation(target - node.Position, node.Rotation);

    public static Quaternion GetLookAtRotation(this SceneObject node, SceneObject target) => node.GetLookAtRotation(target.Position);

    public static Quaternion GetLookAwayFromRotation(this SceneObject node, Vector3 target) =>
        Rotations.LookRotation(node.Position - target, node.Rotation);

    public static Quaternion GetLookAwayFromRotation(this SceneObject node, SceneObject target) => node.GetLookAwayFromRotation(target.Position);

    public static void LookAwayFrom(this SceneObject node, Vector3 target) => node.Rotation = node.GetLookAwayFromRotation(target);

    public static void LookAwayFrom(this SceneObject node, SceneObject target) => node.LookAwayFrom(target.Position);

    /// <summary>The nearest object of that name, the node itself included, level by level.</summary>
    public static SceneObject? FindDeepComponentInChildren(this SceneObject node, string name)
    {
        var queue = new Queue<SceneObject>([node]);
        while (queue.TryDequeue(out var next))
        {
            if (next.Name == name) return next;
            for (int i = 0; i < next.ChildCount; i++) queue.Enqueue(next.Child(i));
        }
        return null;
    }

    /// <summary>The nearest object of that name below each direct child, the child included.</summary>
    public static SceneObject[] FindDeepComponentsInChildren(this SceneObject node, string name) =>
        [.. node.GetChildren().Select(child => child.FindDeepComponentInChildren(name)).Where(found => found)!];

    public static SceneObject[] GetChildren(this SceneObject node)
    {
        var children = new SceneObject[node.ChildCount];
        for (int i = 0; i < children.Length; i++) children[i] = node.Child(i);
        return children;
    }
}
