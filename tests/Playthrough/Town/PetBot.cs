namespace Quenvar.Playthrough;

/// <summary>Walks about the town with one pet after the other, and stands still now and then to see what it does.</summary>
sealed class PetBot : Bot
{
    const float Seconds = 12, Standing = 7;

    static readonly Vector3[] Way = [new(-7.5f, 0, 5), new(7.5f, 0, 5)];

    int _next, _farthest;
    double _changes;

    public override IEnumerable<(string Name, float Value)> Figures => [("pets", _next), ("farthest", _farthest)];

    public override void Play(PlayerHands hands)
    {
        if (!CanPlay) return;
        if (SceneController.activeSceneType != SceneType.SceneSelection)
        {
            SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
            return;
        }
        var player = PlayerMovement.Current.Object;
        if (Clock.GameTime > _changes)
        {
            _changes = Clock.GameTime + Seconds;
            GameManager.Instance.petController.Activate(Pets.All[_next++ % Pets.All.Length].Id);
        }
        if (_changes - Clock.GameTime < Standing) hands.Stick = default;
        else Walk(hands, player, Way[_next % 2]);
        var pet = GameManager.Instance.petController.GetPetMovementController(GameManager.Instance.petController.currentPet!.id)!;
        _farthest = Math.Max(_farthest, (int)Vector3.Distance(pet.Position, player.Position));
    }
}
