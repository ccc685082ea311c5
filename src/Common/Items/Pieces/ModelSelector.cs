namespace _Game.Scripts;

/// <summary>One of the looks that an object can have.</summary>
public sealed record ModelKeyContainer(string key, SceneObject model);

/// <summary>Shows one of several models, chosen by its owner or, if wanted, at random each time the object is enabled.</summary>
public sealed class ModelSelector : Component
{
    public List<ModelKeyContainer> models = [];
    public bool hasRandomSelection;

    Dictionary<string, SceneObject> _modelsByKeys = [];
    bool _wasSwitchedOff = true;

    /// <summary>The model shown last.</summary>
    public string? CurrentKey { get; private set; }

    /// <summary>Hides all models, then shows the one with this key, if the state is true and there is one.</summary>
    public void SetModel(bool isShown, string? key)
    {
        foreach (var (_, model) in models) model.Active = false;
        if (!isShown || key is null || !_modelsByKeys.TryGetValue(key, out var chosen)) return;
        CurrentKey = key;
        chosen.Active = true;
    }

    /// <summary>A key listed twice is an error.</summary>
    protected override void OnCreate() => _modelsByKeys = models.ToDictionary(static model => model.key, static model => model.model);

    /// <summary>Chooses a random look, but not when only what the object hangs in was hidden and shown.</summary>
    protected override void OnEnable()
    {
        if (hasRandomSelection && _wasSwitchedOff) SetModel(isShown: true, models[GameRandom.Cosmetic.Int(0, models.Count)].key);
        _wasSwitchedOff = false;
    }

    protected override void OnDisable() => _wasSwitchedOff = !Object.Active;
}
