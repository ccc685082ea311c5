/*
 * Shows one pet after the other in town and keeps the farthest that any of them was from the
 * player. Every period begins with a walk and ends with standing still, both timed by
 * _nextPetTime.
 */
namespace Quenvar.Playthrough;

/// <summary>Walks about the town with one pet after the other, and stands still now and then to see what it does.</summary>
sealed class PetBot : Bot
{
    const float SecondsPerPet = 12, StandSeconds = 7;

    static readonly Vector3[] Way = [new(-7.5f, 0, 5), new(7.5f, 0, 5)];

    int _petsShown, _farthestDistance;
    double _nextPetTime;

    public override IEnumerable<(string Name, float Value)> Figures => [("pets", _petsShown), ("farthest", _farthestDistance)];

    public override void Play(PlayerHands hands)
    {
        if (!Enter(SceneType.SceneSelection)) return;
        var player = GameManager.Instance.playerMovement.Object;
        if (Clock.GameTime > _nextPetTime)
        {
            _nextPetTime = Clock.GameTime + SecondsPerPet;
            GameManager.Instance.petController.Activate(Pets.All[_petsShown++ % Pets.All.Length].Id);
        }
        // Of 12 seconds for a pet, the first 5 are for walking; once fewer than 7 are left, the
        // stick is let go.
        if (_nextPetTime - Clock.GameTime < StandSeconds) hands.Stick = default;
        else Walk(hands, player, Way[_petsShown % 2]);
        var pet = GameManager.Instance.petController.GetPetMovementController(GameManager.Instance.petController.currentPet!.id)!;
        // The cast cuts off the fraction, so 3.9 counts as 3.
        _farthestDistance = Math.Max(_farthestDistance, (int)Vector3.Distance(pet.Position, player.Position));
    }
}
