namespace _Game.Scripts;

/// <summary>Where the player's load hangs on one ride.</summary>
public sealed record RewardedRootContainer(RideableRewardedType rewardedType, SceneObject root);

/// <summary>Where the player's load hangs in one skin, for each ride.</summary>
public sealed record SkinRootContainer(SkinTypes skinType, params RewardedRootContainer[] rewardedRoots);

/// <summary>Where the player's load hangs in one business, for each skin.</summary>
public sealed record SceneRootContainer(SceneType sceneType, params SkinRootContainer[] skinRoots);

/// <summary>
/// Keeps the root of all that the player carries in the right place on his body, whatever he wears and rides. The body wires it; whoever
/// changes business, skin or ride says so here.
/// </summary>
public sealed class StackerRootController : Component
{
    /// <summary>The object below which everything hangs that the player carries.</summary>
    public SceneObject mainStackRoot = null!;

    /// <summary>
    /// Where the load hangs in each business. A business, skin or ride without a place takes that
    /// of the first business here, the main character or somebody on foot.
    /// </summary>
    public SceneRootContainer[] rootContainers = [];

    readonly Dictionary<(SceneType Scene, SkinTypes Skin, RideableRewardedType Ride), SceneObject> _roots = [];

    SceneType _scene;
    SkinTypes _skin = SkinTypes.MainCharacter;
    RideableRewardedType _ride;

    public SceneType activeSceneType { get => _scene; set => Change(ref _scene, value); }
    public SkinTypes activeSkinType { get => _skin; set => Change(ref _skin, value); }
    public RideableRewardedType rideableRewardedType { get => _ride; set => Change(ref _ride, value); }

    public void Initialize()
    {
        _roots.Clear();
        foreach (var scene in rootContainers)
            foreach (var skin in scene.skinRoots)
                foreach (var ride in skin.rewardedRoots)
                    if (!_roots.TryAdd((scene.sceneType, skin.skinType, ride.rewardedType), ride.root))
                        Log.Error($"Two stack roots for {scene.sceneType}, {skin.skinType}, {ride.rewardedType}");
    }

    /// <summary>Puts the load of a business, which hangs somewhere on the player, into his hands.</summary>
    public static void Hang(SceneObject load, SceneType business)
    {
        var roots = load.FindInParents<StackerRootController>()!;
        load.SetParent(roots.mainStackRoot, keepWorldPose: false);
        roots.activeSceneType = business;
    }

    /// <summary>Hangs the player's load where it belongs by now.</summary>
    public void UpdateRoot()
    {
        var scene = HasRoot(_scene) ? _scene : rootContainers[0].sceneType;
        var skin = HasRoot(scene, _skin) ? _skin : SkinTypes.MainCharacter;
        if (!_roots.TryGetValue((scene, skin, _ride), out var root)) root = _roots[(scene, skin, RideableRewardedType.None)];
        mainStackRoot.SetParent(root, keepWorldPose: false);
    }

    void Change<T>(ref T field, T value)
    {
        field = value;
        UpdateRoot();
    }

    bool HasRoot(SceneType scene, SkinTypes? skin = null)
    {
        foreach (var (key, _) in _roots)
            if (key.Scene == scene && (skin is null || key.Skin == skin)) return true;
        return false;
    }
}
