using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Quenvar.Engine;

/// <summary>
/// Finds what a scene's builder has forgotten: public fields are his to fill, so whatever can't be null by its type is there once all is built, also
/// in the plain objects and lists of a component. Without this it would fail only when it is used, perhaps after hours.
/// </summary>
public static class WiringCheck
{
    static readonly Assembly Engine = typeof(WiringCheck).Assembly;
    static readonly NullabilityInfoContext Nullability = new();
    static readonly Dictionary<Type, Wire[]> Wires = [];

    /// <summary>
    /// Whether scenes are checked: in debug builds, tests and trial runs.
    /// It takes up to some hundredths of a second for each scene, in which players would learn nothing.
    /// </summary>
    public static bool IsEnabled { get; set; } = App.IsDebugBuild;

    /// <summary>
    /// Logs an error for each field that the scene's builder has left empty. Call it before anything in the scene has come to life.
    /// </summary>
    public static void LogMissingFields(LoadedScene scene)
    {
        if (!IsEnabled) return;
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var root in scene.RootObjects)
            foreach (var component in root.FindAllInChildren<Component>(includesInactive: true)) LogMissingFieldsOf(component, component, "", seen);
    }

    static void LogMissingFieldsOf(Component component, object part, string path, HashSet<object> seen)
    {
        foreach (var wire in WiresOf(part.GetType()))
        {
            var value = wire.Field.GetValue(part);
            if (value is null)
            {
                if (wire.IsNeeded) Report(component, path, wire);
            }
            else if (wire.IsList)
            {
                foreach (object? each in (IEnumerable)value)
                    if (each is null) Report(component, path, wire);
                    else Enter(each, wire);
            }
            else Enter(value, wire);
        }

        void Enter(object value, Wire wire)
        {
            if (value is EngineObject || WiresOf(value.GetType()).Length == 0 || !seen.Add(value)) return;
            LogMissingFieldsOf(component, value, $"{path}.{wire.Field.Name}", seen);
        }
    }

    static void Report(Component component, string path, Wire wire) =>
        Log.Error($"{component}{path}.{wire.Field.Name} is missing: whoever built it has left it out.");

    /// <summary>
    /// The public fields of a type that may have to be filled; none for types of the engine and of the system, which look after themselves.
    /// </summary>
    static Wire[] WiresOf(Type type)
    {
        if (Wires.TryGetValue(type, out var known)) return known;
        var found = new List<Wire>();
        for (var declaringType = type; IsOfGame(declaringType); declaringType = declaringType.BaseType)
            foreach (var field in declaringType.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
                if (!field.FieldType.IsValueType) found.Add(new(field));
        return Wires[type] = [.. found];
    }

    static bool IsOfGame([NotNullWhen(true)] Type? type) =>
        type is not null && type.Assembly != Engine && type.Assembly != typeof(object).Assembly;

    sealed class Wire(FieldInfo info)
    {
        bool? _isNeeded;

        public FieldInfo Field => info;

        /// <summary>Whether the field holds a list, in which there may be nulls.</summary>
        public bool IsList { get; } = FindMemberType(info.FieldType) is { IsValueType: false };

        /// <summary>Whether the field has to be filled. Finding out takes long, so ask only for one that is null.</summary>
        public bool IsNeeded =>
            _isNeeded ??= Nullability.Create(info).ReadState == NullabilityState.NotNull && !info.IsDefined(typeof(UnwiredAttribute));

        /// <summary>The type of what an array or a list holds; null for all other types.</summary>
        static Type? FindMemberType(Type type)
        {
            if (type.IsArray) return type.GetElementType();
            return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : null;
        }
    }
}
