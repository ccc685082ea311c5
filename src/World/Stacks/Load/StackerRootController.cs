namespace _Game.Scripts;

/// <summary>Where the player's load hangs on one ride.</summary>
public sealed record RewardedRootContainer(RideableRewardedType rewardedType, SceneObject root);

/// <summary>Where the player's load hangs in one skin, for each ride.</summary>
public sealed record SkinRootContainer(SkinTypes skinType, params RewardedRootContainer[] rewardedRoots);

/// <summary>Where the player's load hangs in one business, for each skin.</summary>
public sealed record SceneRootContainer(SceneType sceneType, params SkinRootContainer[] skinRoots);

/// <summary>
/// Keeps the root of all that the player carries in the right place on his body, whatever he wears and rides. The body wires it; whoever
/// changes business, skin or ride sets that here and then calls <see cref="UpdateRoot"/>.
/// </summary>
public sealed class StackerRootController : Component
{
    /// <summary>The object below which everything hangs that the player carries.</summary>
    public SceneObject mainStackRoot = null!;

    /// <summary>
    /// Where the load hangs in each business. A business, skin or ride without a place takes that
    /// of the laundry, the main character or somebody on foot.
    /// </summary>
    public SceneRootContainer[] rootContainers = [];

    public SceneType activeSceneType;
    public SkinTypes activeSkinType = SkinTypes.MainCharacter;
    public RideableRewardedType rideableRewardedType;

    readonly Dictionary<(SceneType, SkinTypes, RideableRewardedType), SceneObject> _roots = [];

    public void Initialize()
    {
        _roots.Clear();
        foreach (var scene in rootContainers)
            foreach (var skin in scene.skinRoots)
                foreach (var ride in skin.rewardedRoots)
                    if (!_roots.TryAdd((scene.sceneType, skin.skinType, ride.rewardedType), ride.root))
                        Log.Error($"Two stack roots for {scene.sceneType}, {skin.skinType}, {ride.rewardedType}");
    }

    /// <summary>Puts the load of a business into the player's hands.</summary>
    public static void Hang(SceneObject load, SceneType business)
    {
        var roots = PlayerCharacter.Current.Find<StackerRootController>()!;
        load.SetParent(roots.mainStackRoot, keepWorldPose: false);
        roots.activeSceneType = business;
        roots.UpdateRoot();
    }

    public void UpdateRoot()
    {
        var scene = HasRoot(activeSceneType) ? activeSceneType : SceneType.Laundry;
        var skin = HasRoot(scene, activeSkinType) ? activeSkinType : SkinTypes.MainCharacter;
        if (!_roots.TryGetValue((scene, skin, rideableRewardedType), out var root)) root = _roots[(scene, skin, RideableRewardedType.None)];
        mainStackRoot.SetParent(root, keepWorldPose: false);
    }

    bool HasRoot(SceneType scene, SkinTypes? skin = null)
    {
        foreach (var (key, _) in _roots)
            if (key.Item1 == scene && (skin is null || key.Item2 == skin)) return true;
        return false;
    }
}
