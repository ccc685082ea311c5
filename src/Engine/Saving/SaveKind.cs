using System.Collections;
using System.Text.Json;

namespace Quenvar.Engine;

/// <summary>What a stored value is in general. A value reads back only as its own kind; class names are never stored.</summary>
enum SaveKind { Bool, Int, Long, Float, Double, Text, Date, List, Map, Record }

static class SaveKinds
{
    static readonly string[] Names = [.. Enum.GetNames<SaveKind>().Select(name => name.ToLowerInvariant())];

    public static string ToName(this SaveKind kind) => Names[(int)kind];

    /// <summary>The kind whose name the reader has come to; null if it is none.</summary>
    public static SaveKind? Parse(ref Utf8JsonReader reader)
    {
        for (int i = 0; i < Names.Length; i++)
            if (reader.ValueTextEquals(Names[i])) return (SaveKind)i;
        return null;
    }

    static SaveKind Of(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(DateTime)) return SaveKind.Date;
        switch (Type.GetTypeCode(type))
        {
            case TypeCode.Boolean: return SaveKind.Bool;
            case TypeCode.SByte or TypeCode.Byte or TypeCode.Int16 or TypeCode.UInt16 or TypeCode.Int32: return SaveKind.Int;
            case TypeCode.UInt32 or TypeCode.Int64 or TypeCode.UInt64: return SaveKind.Long;
            case TypeCode.Single: return SaveKind.Float;
            case TypeCode.Double or TypeCode.Decimal: return SaveKind.Double;
            case TypeCode.String or TypeCode.Char: return SaveKind.Text;
        }
        if (SaveJson.FindMapKeyType(type) is not null) return SaveKind.Map;
        return typeof(IEnumerable).IsAssignableFrom(type) ? SaveKind.List : SaveKind.Record;
    }

    /// <summary>The kind of a type, found once.</summary>
    public static class For<T>
    {
        public static readonly SaveKind Kind = Of(typeof(T));
    }
}
