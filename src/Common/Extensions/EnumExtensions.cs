namespace PlovikStudio.Utilities.Extensions;

/// <summary>Names that enumeration members carry outside the game.</summary>
public static class EnumExtensions
{
    /// <summary>The name under which an enumeration member is serialised, or its own.</summary>
    public static string GetEnumMemberValue(this Enum value) =>
        value.GetAttributeOfType<JsonStringEnumMemberNameAttribute>()?.Name ?? value.ToString();
}
