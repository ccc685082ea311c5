namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>
/// One piece that is carried or stored: a garment, a shoe, a note. Lives in the pool; starts anew whenever it is taken from there.
/// Owned by the stack or storage that it hangs in.
/// </summary>
public sealed class ResourceItem : Component
{
    public enum State { Idle, Processing, OnInputStorage }

    /// <summary>What kind of piece it is.</summary>
    public Currency currency = null!;

    /// <summary>What a machine turns the piece into.</summary>
    public Template<ResourceItem>? yieldResource;

    public bool pickable;

    /// <summary>Worth of the piece. Money gets it from the configuration at every taking; set another one after that.</summary>
    public int value = 1;

    public bool isEconomyCurrency;

    /// <summary>Keeps <see cref="itemSize"/> as the template sets it, instead of measuring the model.</summary>
    public bool useCustomItemSize;

    public Vector3 itemSize;

    /// <summary>Shows the piece at <see cref="staticScale"/> whatever it hangs in.</summary>
    public bool useStaticScale;

    public Vector3 staticScale = Vector3.One;

    /// <summary>How far before the stack the first piece lies.</summary>
    public float zOffset;

    public SplineFollower? splineController;

    /// <summary>The piece is a VIP's, and goes first.</summary>
    public bool isVip;

    public CarpetCustomerType carpetCustomerType;
    public ItemTypes itemType;

    /// <summary>Chooses the look of a piece that comes in several.</summary>
    public ModelSelector? modelSelector;

    /// <summary>The piece's model, which gives its measured size and is hidden where a pile shows a bundle instead.</summary>
    public MeshView? model;

    /// <summary>The part of the piece that a crowded storage has hidden.</summary>
    public MeshView? meshRenderer;

    Vector3 _authoredScale;
    bool _isVipKind;
    bool _wasSwitchedOff = true;

    public ClothController? clothController { get; private set; }
    public State CurrentState { get; set; }

    /// <summary>What the piece keeps through every machine, which copies it from what it takes to what it puts out.</summary>
    public PieceLikeness Likeness
    {
        get => new(clothController ? clothController.Garment : null, modelSelector ? modelSelector.CurrentKey : null);
        set
        {
            if (value.Garment is { } garment && clothController) clothController.Garment = garment;
            if (value.Model is { } model && modelSelector) modelSelector.SetModel(isShown: true, model);
        }
    }

    /// <summary>Gives the piece the size it was made with, whatever growing or shrinking was cut short.</summary>
    public void ResetScale()
    {
        var parent = Object.Parent;
        if (!useStaticScale) Object.LocalScale = _authoredScale;
        else if (parent) Object.LocalScale = staticScale / parent.Scale.ReturnNonInfinity();
        else Object.LocalScale = staticScale;
    }

    /// <summary>Hides how an ironed garment is folded, which nobody sees in a crowded storage.</summary>
    public void HideFineMesh()
    {
        var look = FirstActiveChild(Object);
        var fine = look ? FirstActiveChild(look) : null;
        if (!fine || !fine.Name.Contains("Ironed")) return;
        meshRenderer = fine.Find<MeshView>();
        if (meshRenderer) meshRenderer.Enabled = false;
    }

    public void ShowFineMesh()
    {
        if (meshRenderer) meshRenderer.Enabled = true;
        meshRenderer = null;
    }

    protected override void OnCreate()
    {
        currency.itemType = itemType;
        _authoredScale = Object.LocalScale;
        _isVipKind = isVip;
        if (model == null) model = FindInChildren<MeshView>(includesInactive: true);
        if (!useCustomItemSize && model && model.Mesh is { } mesh) itemSize = Measure(mesh, model.Object);
        clothController = Find<ClothController>();
    }

    protected override void OnEnable()
    {
        // Hiding and showing what the piece hangs in must not move it.
        if (!_wasSwitchedOff) return;
        _wasSwitchedOff = false;
        isVip = _isVipKind;
        if (model) model.Enabled = true;
        ShowFineMesh();
        if (isEconomyCurrency) value = LaundryRemoteConfig.Current.moneyValueMultiplier;
        ResetScale();
        Object.LocalPosition = Vector3.Zero;
        Object.LocalRotation = Quaternion.Identity;
    }

    protected override void OnDisable()
    {
        Tweens.Kill(Object);
        _wasSwitchedOff = !Object.Active;
    }

    static SceneObject? FirstActiveChild(SceneObject sceneObject)
    {
        for (int i = 0; i < sceneObject.ChildCount; i++)
            if (sceneObject.Child(i).Active) return sceneObject.Child(i);
        return null;
    }

    /// <summary>The model's size on this piece, as if it hung in nothing: what it hangs in may be turned, or just opening.</summary>
    Vector3 Measure(MeshData mesh, SceneObject sceneObject)
    {
        var pose = Matrix4x4.Identity;
        for (var at = sceneObject; at != Object; at = at!.Parent)
            pose *= Matrix4x4.CreateScale(at!.LocalScale)
                * Matrix4x4.CreateFromQuaternion(at.LocalRotation) * Matrix4x4.CreateTranslation(at.LocalPosition);
        return mesh.Bounds.Placed(pose).Size * (useStaticScale ? staticScale : _authoredScale);
    }
}
