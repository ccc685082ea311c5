using System.ComponentModel;
using System.Globalization;
using System.Reflection;

namespace Quenvar.DevTools;

/// <summary>One entry of the testers' panel: something to press or a value to see and set.</summary>
public sealed class DebugOption
{
    readonly object _owner;
    readonly MemberInfo _member;

    DebugOption(object owner, MemberInfo member)
    {
        _owner = owner;
        _member = member;
        Category = member.GetCustomAttribute<CategoryAttribute>()!.Category;
        Title = member.GetCustomAttribute<SROptions.DisplayNameAttribute>()?.DisplayName ?? member.Name;
        AsksTwice = member.IsDefined(typeof(SROptions.AsksTwiceAttribute));
        Step = (float)(member.GetCustomAttribute<SROptions.IncrementAttribute>()?.Increment ?? 1);
        if (member.GetCustomAttribute<SROptions.ChoicesAttribute>() is not { } choices) return;
        var listed = member.DeclaringType!.GetProperty(choices.Member)!.GetValue(owner)!;
        Choices = [.. ((System.Collections.IEnumerable)listed).Cast<object>()];
    }

    public string Category { get; }
    public string Name => _member.Name;
    public string Title { get; }
    public bool AsksTwice { get; }
    public float Step { get; }

    /// <summary>What can be chosen where the value is one of a few; otherwise empty.</summary>
    public IReadOnlyList<object> Choices { get; } = [];

    /// <summary>Type of the value; null for something to press.</summary>
    public Type? Kind => (_member as PropertyInfo)?.PropertyType;

    public bool IsReadOnly => _member is PropertyInfo { CanWrite: false };

    public object? Value
    {
        get => ((PropertyInfo)_member).GetValue(_owner);
        set => ((PropertyInfo)_member).SetValue(_owner, value);
    }

    /// <summary>Finds all options of an object, by category; in each, what can be set stands above what is done with it.</summary>
    public static IEnumerable<IGrouping<string, DebugOption>> FindOptions(object owner) =>
        owner.GetType().GetMembers()
            .Where(member => member.IsDefined(typeof(CategoryAttribute)))
            .OrderBy(member => member is MethodInfo)
            .ThenBy(member => member.GetCustomAttribute<SROptions.SortAttribute>()?.SortPriority ?? 0)
            .Select(member => new DebugOption(owner, member))
            .GroupBy(option => option.Category)
            .OrderBy(group => group.Key, StringComparer.Ordinal);

    public void Run() => ((MethodInfo)_member).CreateDelegate<Action>(_owner)();

    /// <summary>Sets the value to what a tester has written, within its limits. What is no number changes nothing.</summary>
    public void SetFromText(string text)
    {
        if (Kind == typeof(string)) Value = text;
        else if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number))
            SetNumber(number);
    }

    public void ChangeBySteps(int steps) => SetNumber(Convert.ToSingle(Value, CultureInfo.InvariantCulture) + steps * Step);

    void SetNumber(float number)
    {
        if (_member.GetCustomAttribute<SROptions.NumberRangeAttribute>() is { } range)
            number = Math.Clamp(number, (float)range.Min, (float)range.Max);
        Value = Convert.ChangeType(Math.Round(number, 3), Kind!, CultureInfo.InvariantCulture);
    }
}
