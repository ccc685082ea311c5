namespace PlovikStudio.Utilities.Extensions;

/// <summary>Random picks, shuffling, and the smallest or largest by a key. Picking from an empty list throws.</summary>
public static class ListExtensions
{
    public static T RandomElement<T>(this IReadOnlyList<T> list) => list[RandomIndex(list, "get a random element")];

    public static T RandomElement<T>(this IReadOnlyList<T> list, params IEnumerable<T> excluded) =>
        list.Count == 0 ? list.RandomElement() : list.CollectAllowedElements(excluded).RandomElement();

    public static T RemoveRandomElement<T>(this List<T> list)
    {
        int index = RandomIndex(list, "remove a random element");
        var element = list[index];
        list.RemoveAt(index);
        return element;
    }

    /// <summary>Draws each of these once, in random order, before any comes again.</summary>
    /// <param name="toCome">Those that are still to come, kept for the next draw.</param>
    /// <param name="all">What the list is filled with once it is empty.</param>
    public static T DrawFrom<T>(this List<T> toCome, IEnumerable<T> all)
    {
        if (toCome.Count == 0) toCome.AddRange(all);
        return toCome.RemoveRandomElement();
    }

    public static List<T> CollectAllowedElements<T>(this IReadOnlyList<T> list, IEnumerable<T> excluded)
    {
        if (list.Count == 0) throw EmptyListError("collect");
        return [.. list.Where(element => !excluded.Contains(element))];
    }

    public static void Shuffle<T>(this IList<T> list)
    {
        for (int i = 0; i < list.Count - 1; i++)
        {
            int j = GameRandom.Int(i, list.Count);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary>Takes out the element nearest the top that equals the given one; the others keep their order.</summary>
    public static void RemoveSpecificElement<T>(this Stack<T> stack, T element)
    {
        var above = new Stack<T>();
        while (stack.TryPeek(out var top) && !EqualityComparer<T>.Default.Equals(top, element)) above.Push(stack.Pop());
        stack.TryPop(out _);
        while (above.TryPop(out var next)) stack.Push(next);
    }

    /// <summary>The earliest element with the smallest key. Throws if there are no elements.</summary>
    public static T MinElement<T, K>(this IEnumerable<T> source, Func<T, K> key) => FindExtreme(source, key, -1);

    /// <summary>The earliest element with the largest key. Throws if there are no elements.</summary>
    public static T MaxElement<T, K>(this IEnumerable<T> source, Func<T, K> key) => FindExtreme(source, key, 1);

    /// <summary>Chunks of the given size, the last one may be shorter. Each is read when it is asked for.</summary>
    public static IEnumerable<IEnumerable<T>> Split<T>(this IReadOnlyCollection<T> list, int size)
    {
        for (int start = 0; start < list.Count; start += size) yield return list.Skip(start).Take(size);
    }

    public static void ForEach<T>(this IEnumerable<T> source, Action<T> action)
    {
        foreach (var element in source) action(element);
    }

    public static bool IsNullOrEmpty<T>(this IEnumerable<T>? source) => source is null || !source.Any();

    static T FindExtreme<T, K>(IEnumerable<T> source, Func<T, K> key, int sign) =>
        source.Select(element => (Element: element, Key: key(element)))
            .Aggregate((kept, next) => Comparer<K>.Default.Compare(next.Key, kept.Key) * sign > 0 ? next : kept).Element;

    static int RandomIndex<T>(IReadOnlyCollection<T> list, string purpose) =>
        list.Count > 0 ? GameRandom.Int(0, list.Count) : throw EmptyListError(purpose);

    static IndexOutOfRangeException EmptyListError(string purpose) => new($"Cannot {purpose} from an empty list");
}
