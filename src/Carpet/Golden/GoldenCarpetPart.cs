/*
 * Sends a touched piece through two tween stages, up beside its place and then to the player, and
 * raises an event when it arrives. GoldenCarpetController counts these events to release the
 * money, so each piece must report once per visit. Reset makes a piece usable again from the local
 * pose stored in OnCreate.
 */
namespace _Game.Scripts;

/// <summary>A piece of the golden carpet. Flies up and into whoever steps on it, once until it is reset.</summary>
public sealed class GoldenCarpetPart : Component
{
    const float RiseHeight = 3, MaxSideDistance = 0.5f, RiseSeconds = 0.5f, TurnSeconds = 0.25f, JumpSeconds = 0.3f, ChestHeight = 1,
        InAirScale = 65, LastScale = 15;

    public event Action? onCarpetPartDestroyed;

    Vector3 _startPosition, _startScale;
    Quaternion _startRotation;
    SceneObject _player = null!;
    bool _isFlying;

    public void Reset()
    {
        // Stops running tweens first, as they would overwrite the pose restored below.
        Tweens.Kill(Object);
        _isFlying = false;
        Object.Active = true;
        Object.LocalPosition = _startPosition;
        Object.LocalRotation = _startRotation;
        Object.LocalScale = _startScale;
    }

    protected override void OnCreate()
    {
        _startPosition = Object.LocalPosition;
        _startRotation = Object.LocalRotation;
        _startScale = Object.LocalScale;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // The flag stays set after landing, so further contacts start no second flight before
        // Reset.
        var player = _isFlying ? null : other.FindInParents<PlayerMovement>();
        if (player == null) return;
        _isFlying = true;
        _player = player.Object;
        FlyAway();
    }

    void FlyAway()
    {
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
        SoundManager.Instance.PlaySound(SoundType.Pop);
        var up = Object.LocalPosition + new Vector3(GameRandom.Cosmetic.Float(-MaxSideDistance, MaxSideDistance), RiseHeight,
            GameRandom.Cosmetic.Float(-MaxSideDistance, MaxSideDistance));
        // Turning and scaling end halfway through the 0.5 s rise; the jump follows, so the piece
        // arrives about 0.8 s after contact.
        Tweens.Sequence(Object).Append(Object.LocalMoveTo(up, RiseSeconds))
            .Join(Object.RotateTo(GameRandom.Cosmetic.InUnitSphere() * 360, TurnSeconds))
            .Join(Object.ScaleTo(InAirScale, TurnSeconds)).Call(JumpToPlayer);
    }

    void JumpToPlayer()
    {
        PTween.DoGlobalJump(Object, _player, JumpSeconds, 1, ChestHeight, () =>
        {
            Object.Active = false;
            onCarpetPartDestroyed.Raise();
        });
        Object.ScaleTo(LastScale, JumpSeconds).Ease(Ease.InQuart);
    }
}
