/*
 * Looks enumeration members up by text and texts up by member, through two tables that are filled
 * by reflection once per enumeration type. TextEnumConverter reads and writes through them.
 */
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quenvar.Engine;

/// <summary>The texts that stand for the members of an enumeration in configuration.</summary>
public static class EnumText<T> where T : struct, Enum
{
    static readonly Dictionary<T, string> Texts = [];
    static readonly Dictionary<string, T> Members = [];

    static EnumText()
    {
        foreach (var field in typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            var member = (T)field.GetValue(null)!;
            // A declared name wins over the snake_case one: without the attribute, InSine is
            // written as in_sine.
            Texts[member] = field.GetCustomAttribute<JsonStringEnumMemberNameAttribute>()?.Name
                ?? JsonNamingPolicy.SnakeCaseLower.ConvertName(field.Name);
            Members[Texts[member]] = member;
            if (field.GetCustomAttribute<AlsoReadAsAttribute>() is { } other)
                Members[other.Text] = member;
        }
    }

    public static string Of(T member) => Texts[member];

    /// <summary>Reads a member's text or its number.</summary>
    public static bool TryRead(string? text, out T member)
    {
        // Texts match only in their exact letter case and come before numbers.
        if (text != null && Members.TryGetValue(text, out member))
            return true;
        member = default;
        if (!int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
            return false;
        member = (T)Enum.ToObject(typeof(T), number);
        // A number counts only if a member has it; on false, member may still hold the undeclared
        // value.
        return Texts.ContainsKey(member);
    }
}
