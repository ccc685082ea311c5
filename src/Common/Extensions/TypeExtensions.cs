using System.Reflection;

namespace PlovikStudio.Utilities.Extensions;

/// <summary>Enumerations by text or number, and components collected from everything below an object.</summary>
public static class TypeExtensions
{
    /// <summary>One component of each object below the root, which is left out itself. Inactive objects count.</summary>
    public static List<T> GetAllDescendants<T>(this Component root) where T : class
    {
        var found = new List<T>();
        GetAllDescendantsRecursive(root.Object, found);
        return found;
    }

    public static void GetAllDescendantsRecursive<T>(SceneObject node, ICollection<T> result) where T : class
    {
        for (int i = 0; i < node.ChildCount; i++)
        {
            var child = node.Child(i);
            if (child.Find<T>() is { } component) result.Add(component);
            GetAllDescendantsRecursive(child, result);
        }
    }

    public static T[] Values<T>() where T : struct, Enum => Enum.GetValues<T>();

    /// <summary>The member that the text names. Throws if there is none.</summary>
    public static T ToEnum<T>(this string text) where T : struct, Enum => Enum.Parse<T>(text);

    public static T ToEnum<T>(this int number) where T : struct, Enum => (T)Enum.ToObject(typeof(T), number);

    public static T? GetAttributeOfType<T>(this Enum value) where T : Attribute =>
        value.GetType().GetField(value.ToString())?.GetCustomAttributes<T>(false).FirstOrDefault();
}
