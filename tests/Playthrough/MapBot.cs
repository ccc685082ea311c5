namespace Quenvar.Playthrough;

/// <summary>Goes to the map and walks along its streets, past every door, over the bridge and back; at the end it enters the laundry.</summary>
sealed class MapBot : Bot
{
    /// <summary>Seen from the map's own place.</summary>
    static readonly Vector3[] Way =
    [
        new(-7.5f, 0, 5), new(7.5f, 0, 5), new(7.5f, 0, 8), new(7.5f, 0, 5), new(0, 0, 5), new(0, 0, -16),
        new(7.5f, 0, -16), new(7.5f, 0, -13), new(7.5f, 0, -16), new(-7.5f, 0, -16), new(-7.5f, 0, -13), new(-7.5f, 0, -16),
        new(0, 0, -16), new(0, 0, 5), new(-7.5f, 0, 5), new(-7.5f, 0, 8),
    ];

    int _next;
    bool _hasAsked, _hasEntered;

    public override IEnumerable<(string Name, float Value)> Figures => [("reached", _next), ("entered", _hasEntered ? 1 : 0)];

    public override void Play(PlayerHands hands)
    {
        if (!GameManager.Instance || !SceneController.Instance || SceneManager.Instance.isSceneChanging) return;
        if (SceneController.activeSceneType != SceneType.SceneSelection)
        {
            _hasEntered = _next == Way.Length;
            if (!_hasAsked) SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
            _hasAsked = true;
        }
        else if (_next < Way.Length && Walk(hands, PlayerMovement.Current.Object, Businesses.Map.Origin + Way[_next])) _next++;
    }
}
