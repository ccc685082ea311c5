namespace _Game.Scripts;

/// <summary>One of the looks that a customer can have.</summary>
/// <param name="model">The model that is shown while the customer has this look.</param>
/// <param name="stackerTrans">Where the customer carries his things while he has this look.</param>
public sealed record CharacterModelContainer(SceneObject model, SceneObject? stackerTrans);

/// <summary>Gives a customer one of its looks. The brain above calls it for every new customer, and it hears when Halloween begins or ends.</summary>
public sealed class CustomerModelSelector : ThemeListener
{
    public List<CharacterModelContainer> models = [], halloweenModels = [];

    /// <summary>Whether there are looks for Halloween. They may be the same figures, dressed up.</summary>
    public bool useHalloween;

    CharacterBrain? _brain;
    CharacterModelContainer? _active;
    Vector3 _stackerPosition, _stackerDirection = Vector3.UnitZ;
    bool _isOnHalloween;

    public void PickRandom()
    {
        if (models.Count < 2) return;
        _isOnHalloween = useHalloween && EnvironmentController.CurrentEnvType == EnvironmentTypes.Halloween;
        var looks = _isOnHalloween ? halloweenModels : models;
        Show(looks[GameRandom.Cosmetic.Int(0, looks.Count)]);
    }

    public void Show(CharacterModelContainer shown)
    {
        if (_active is { } old) old.model.Active = false;
        foreach (var look in models) look.model.Active = false;
        _active = shown;
        _active.model.Active = true;
        if (_brain == null) return;
        var (stacker, anchor) = (_brain.Stacker, _active.stackerTrans);
        if (anchor && stacker.IsAlive())
        {
            stacker.RootTransform.SetParent(anchor, keepWorldPose: false);
            stacker.RootTransform.LocalPosition = _stackerPosition;
            stacker.RootTransform.LocalRotation = Rotations.LookRotation(_stackerDirection, Quaternion.Identity);
        }
        TellBrain(_brain);
    }

    /// <summary>Gives the customer another look when Halloween begins or ends; other themes have no looks of their own.</summary>
    public void OnEnvChange(object? theme)
    {
        if (theme is not EnvironmentTypes type) return;
        bool isHalloween = type == EnvironmentTypes.Halloween;
        if (isHalloween != _isOnHalloween) PickRandom();
    }

    public override void OnEventRaised(object? theme) => OnEnvChange(theme);

    protected override void OnCreate()
    {
        _brain = Object.Parent ? Object.Parent.FindInParents<CharacterBrain>() : null;
        if (_brain == null || models.Count == 0) return;
        var (stacker, anchor) = (_brain.Stacker, models[0].stackerTrans);
        if (!stacker.IsAlive() || !anchor) return;
        _stackerPosition = anchor.ToLocal(stacker.RootTransform.Position);
        _stackerDirection = Vector3.Transform(stacker.RootTransform.Forward, Quaternion.Conjugate(anchor.Rotation));
    }

    protected override void OnEnable()
    {
        if (useHalloween) base.OnEnable();
    }

    /// <summary>Tells the customer's brain of the new model, which carries on as the old one did.</summary>
    void TellBrain(CharacterBrain brain)
    {
        var (before, now) = (brain.CharacterAnimatorController, FindInChildren<CharacterAnimatorController>());
        if (now && before) now.SetCarrying(before.GetCarrying());
        brain.CharacterAnimatorController = now;
        brain.onCharacterAnimatorChanged.Raise();
    }
}
