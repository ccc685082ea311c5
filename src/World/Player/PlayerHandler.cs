namespace _Game.Scripts;

/// <summary>The place of the player's body in one scene, with the brain that steers it there.</summary>
public sealed record PlayerContainer(DummyPlayer player, SceneType sceneType);

/// <summary>
/// Hands the one body of the player from scene to scene, where that scene's brain steers it. The brains hang on the body and move with it.
/// Lives in the managers scene; start-up wires it.
/// </summary>
public sealed class PlayerHandler : Component
{
    /// <summary>A holder for each scene that can be entered. The first one has the player's body until a scene is loaded.</summary>
    public List<PlayerContainer> players = [];
    public readonly Dictionary<SceneType, PlayerBrain> playerBrains = [];

    PlayerCharacter _playerCharacter = null!;
    PlayerMovement _playerMovement = null!;

    /// <summary>Raised when another brain takes the player's body over.</summary>
    public event Action? OnPlayerSwitch;

    public DummyPlayer ActivePlayer { get; private set; } = null!;

    public SceneType SceneType { get; private set; }

    /// <summary>First step of start-up: finds the player's brains. A second one for the same scene is an error.</summary>
    public void SetBrainDictionary()
    {
        foreach (var (player, sceneType) in players)
        {
            player.SetPlayerBrain();
            playerBrains.Add(sceneType, player.PlayerBrain);
        }
    }

    /// <summary>The player's brain for a scene. Asking for the wrong kind is an error.</summary>
    public T GetPlayerBrain<T>(SceneType sceneType) where T : PlayerBrain => (T)playerBrains[sceneType];

    /// <summary>Second step of start-up: wires the player's body, then his brains, then the animators, which look for the brain in charge.</summary>
    public void ResolveDependencies()
    {
        _playerCharacter = FindInChildren<PlayerCharacter>(includesInactive: true)!;
        _playerMovement = FindInChildren<PlayerMovement>(includesInactive: true)!;
        _playerMovement.ResolveDependencies();
        _playerCharacter.ResolveDependencies(this);
        foreach (var (player, _) in players) player.ResolveDependencies();
        (ActivePlayer, SceneType) = players[0];
        foreach (var animator in _playerCharacter.Object.FindAllInChildren<PlayerAnimatorController>(includesInactive: true)) animator.Resolve(this);
    }

    /// <summary>Third step of start-up: nobody is to be seen until the first scene is known.</summary>
    public void Initialize()
    {
        HideAll();
        SceneManager.onSceneChangeStarted += OnSceneChangeStarted;
    }

    /// <summary>Last step of start-up: hands the player's body to the scene of the first business, which is about to load.</summary>
    public void InitializePlayer(SceneType sceneType)
    {
        SceneManager.onSceneLoaded += Switch;
        HideAll();
        Switch(sceneType);
    }

    /// <summary>
    /// Takes the player's body back before its scene goes. Until that is gone nothing there may notice him: a zone would still hand him a machine, or
    /// put him on one.
    /// </summary>
    void OnSceneChangeStarted(SceneType left)
    {
        _playerCharacter.SetColliderEnabled(false);
        _playerMovement.Object.SetParent(Object);
        ActivePlayer = HolderOf(left);
        ActivePlayer.OnDespawn();
    }

    void Switch(SceneType sceneType)
    {
        ActivePlayer = HolderOf(sceneType);
        SceneType = sceneType;
        _playerCharacter.SetColliderEnabled(true);
        OnPlayerSwitch.Raise();
    }

    void HideAll()
    {
        foreach (var (player, _) in players) player.Object.Active = false;
    }

    DummyPlayer HolderOf(SceneType sceneType)
    {
        foreach (var (player, type) in players)
            if (type == sceneType) return player;
        throw new InvalidOperationException($"Nobody steers the player in the scene {sceneType}.");
    }
}
