namespace Quenvar.Engine;

/// <summary>
/// Shows a model where its object stands. Whoever builds the object sets mesh and materials; the draw list reads the rest.
/// Material 0 colours the parts painted with <see cref="Dye.Main"/>, 1 Trim, 2 Extra and 3 Skin.
/// The parts of a jointed model share one object, each with a view that follows a joint.
/// </summary>
public sealed class MeshView : Component
{
    public const int MaxMaterials = 4;

    readonly Material?[] _materials = new Material?[MaxMaterials];
    List<(int Material, string Name, Vector4 Value)>? _overrides;
    MeshData? _mesh;
    Surface? _surface;
    IJointedModel? _joints;
    int _jointNumber;
    uint _ownedMaterialBits;
    int _ownVersion = Material.NextVersion();

    /// <summary>Where the draw list keeps this view while it is on.</summary>
    internal MeshGroup? Group;
    internal int Slot;

    public MeshData? Mesh
    {
        get => _mesh;
        set
        {
            if (_mesh == value) return;
            _mesh = value;
            Regroup();
        }
    }

    /// <summary>Lets the model look different from place to place. Costs a draw call for each surface.</summary>
    public Surface? Surface
    {
        get => _surface;
        set
        {
            if (_surface == value) return;
            _surface = value;
            Regroup();
        }
    }

    /// <summary>The first material, shared with others; white if none was set.</summary>
    public Material? Material
    {
        get => _materials[0];
        set => SetMaterial(0, value);
    }

    /// <summary>The colour of the first material on this view alone; its opacity fades the whole model.</summary>
    public Rgba Tint
    {
        get => Rgba.From(GetValue(0, Material.BaseColor, Vector4.One));
        set => Override(Material.BaseColor, value);
    }

    /// <summary>The box around the model in the world, right as soon as the mesh is set.</summary>
    public Box WorldBounds => _mesh is null ? new(Position, Position) : _mesh.Bounds.Placed(WorldTransform);

    internal Matrix4x4 WorldTransform => _joints is null ? Object.Matrix : _joints.PlaceOf(_jointNumber);

    internal int PoseVersion => _joints?.PoseVersion ?? Object.PoseVersion;

    /// <summary>Changes with every value that this view shows.</summary>
    internal int LooksVersion
    {
        get
        {
            int version = _ownVersion;
            foreach (var material in _materials)
                if (material is not null) version = Math.Max(version, material.Version);
            return version;
        }
    }

    /// <summary>Stands where a joint puts it instead of where its object is.</summary>
    public void Follow(IJointedModel joints, int joint)
    {
        _joints = joints;
        _jointNumber = joint;
        Group?.Remove(this); // which has noted another place
        Regroup();
    }

    public void SetMaterial(int index, Material? material)
    {
        _materials[index] = material;
        _ownedMaterialBits &= ~(1u << index);
        _ownVersion = Material.NextVersion();
        Regroup();
    }

    /// <summary>The material as a private copy, made at first use: changing it leaves all other views alone.</summary>
    public Material GetOwnMaterial(int index = 0)
    {
        if ((_ownedMaterialBits & 1u << index) == 0)
        {
            SetMaterial(index, _materials[index]?.Copy($"{_materials[index]!.Name} ({Name})") ?? new($"{Name} {index}"));
            _ownedMaterialBits |= 1u << index;
        }
        return _materials[index]!;
    }

    public void Override(string name, Rgba colour, int material = 0) => Override(name, colour.ToVector(), material);

    public void Override(string name, float number, int material = 0) => Override(name, new Vector4(number), material);

    /// <summary>Replaces a value of a material for this view only.</summary>
    public void Override(string name, Vector4 value, int material = 0)
    {
        name = Material.ToKeptName(name);
        _overrides ??= [];
        int at = IndexOf(material, name);
        if (at >= 0 && _overrides[at].Value == value) return;
        if (at >= 0) _overrides[at] = (material, name, value);
        else _overrides.Add((material, name, value));
        _ownVersion = Material.NextVersion();
    }

    /// <summary>The value this view shows: its own, or the material's.</summary>
    public Vector4 GetValue(int material, string name, Vector4 otherwise = default)
    {
        int at = IndexOf(material, Material.ToKeptName(name));
        return at >= 0 ? _overrides![at].Value : _materials[material]?.Get(name, otherwise) ?? otherwise;
    }

    protected override void OnEnable() => Regroup();

    protected override void OnDisable() => Group?.Remove(this);

    internal void WriteColours(ref DrawInstance instance)
    {
        var glow = GetValue(0, Material.Emission);
        instance.Main = ColourOf(0);
        instance.Trim = ColourOf(1).WithOpacity(MathF.Max(glow.X, MathF.Max(glow.Y, glow.Z)));
        instance.Extra = ColourOf(2);
        instance.Skin = ColourOf(3);
    }

    /// <summary>Joins the views that can be drawn in one go with this one.</summary>
    internal void Regroup()
    {
        int queue = _materials[0]?.Queue ?? Material.OpaqueQueue;
        bool isMask = _materials[0]?.IsMask ?? false;
        if (Group is { } group)
        {
            bool fits = ReferenceEquals(group.Mesh, _mesh) && group.Queue == queue && group.IsMask == isMask && group.Surface == _surface;
            if (fits && IsActiveAndEnabled) return;
            group.Remove(this);
        }
        if (IsActiveAndEnabled && _mesh is not null) MeshGroup.GetOrAdd(_mesh, queue, isMask, _surface).Add(this);
    }

    Rgba ColourOf(int material) => Rgba.From(GetValue(material, Material.BaseColor, Vector4.One));

    int IndexOf(int material, string name)
    {
        for (int i = 0; i < (_overrides?.Count ?? 0); i++)
            if (_overrides![i].Material == material && _overrides[i].Name == name) return i;
        return -1;
    }
}
