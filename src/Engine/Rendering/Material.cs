namespace Quenvar.Engine;

/// <summary>
/// How parts of models look. Materials are shared: a change shows on all views that use one.
/// Values are set by the names below; other names are kept and change nothing.
/// </summary>
public sealed class Material(string name)
{
    public const string BaseColor = "_BaseColor", Color = "_Color", Emission = "_EmissionColor";

    /// <summary>Draw queue numbers: solid things first, then what shows through, back to front.</summary>
    public const int OpaqueQueue = 2000, TransparentQueue = 3000;

    static int s_lastVersion;

    readonly Dictionary<string, Vector4> _values = [];
    int _queue = OpaqueQueue;
    bool _isMask;

    public string Name { get; } = name;

    /// <summary>Place in the order of drawing: lower numbers come first.</summary>
    public int Queue
    {
        get => _queue;
        set
        {
            if (_queue == value) return;
            _queue = value;
            Version = NextVersion();
        }
    }

    /// <summary>Whether the material hides what is drawn after it and lies behind it, but shows nothing itself.</summary>
    public bool IsMask
    {
        get => _isMask;
        set
        {
            if (_isMask == value) return;
            _isMask = value;
            Version = NextVersion();
        }
    }

    public Rgba Colour
    {
        get => Rgba.From(Get(BaseColor, Vector4.One));
        set => Set(BaseColor, value);
    }

    /// <summary>A stamp of the last change, so that views know when to look again.</summary>
    internal int Version { get; private set; } = NextVersion();

    public void Set(string name, Rgba colour) => Set(name, colour.ToVector());

    public void Set(string name, Vector4 value)
    {
        name = ToKeptName(name);
        if (_values.TryGetValue(name, out var present) && present == value) return;
        _values[name] = value;
        Version = NextVersion();
    }

    public Vector4 Get(string name, Vector4 otherwise = default) => _values.GetValueOrDefault(ToKeptName(name), otherwise);

    public Material Copy(string name)
    {
        var copy = new Material(name) { Queue = Queue, IsMask = IsMask };
        foreach (var (key, value) in _values) copy._values[key] = value;
        return copy;
    }

    /// <summary>The next stamp for a change. Later changes have higher ones, whatever they changed.</summary>
    internal static int NextVersion() => ++s_lastVersion;

    /// <summary>The name under which a value is kept, as the colour of a surface goes by two.</summary>
    internal static string ToKeptName(string name) => name == Color ? BaseColor : name;
}
