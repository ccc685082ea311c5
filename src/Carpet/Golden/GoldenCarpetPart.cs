namespace _Game.Scripts;

/// <summary>A piece of the golden carpet. Flies up and into whoever steps on it, once until it is reset.</summary>
public sealed class GoldenCarpetPart : Component
{
    const float Height = 3, Side = 0.5f, RiseSeconds = 0.5f, TurnSeconds = 0.25f, JumpSeconds = 0.3f, Chest = 1, InAir = 65, Last = 15;

    public event Action? onCarpetPartDestroyed;

    Vector3 _startPos, _startScale;
    Quaternion _startRot;
    SceneObject _player = null!;
    bool _increaseLock;

    public void Reset()
    {
        Tweens.Kill(Object);
        _increaseLock = false;
        Object.Active = true;
        Object.LocalPosition = _startPos;
        Object.LocalRotation = _startRot;
        Object.LocalScale = _startScale;
    }

    protected override void OnCreate()
    {
        _startPos = Object.LocalPosition;
        _startRot = Object.LocalRotation;
        _startScale = Object.LocalScale;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        var player = _increaseLock ? null : other.FindInParents<PlayerMovement>();
        if (player == null) return;
        _increaseLock = true;
        _player = player.Object;
        FlyAway();
    }

    void FlyAway()
    {
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
        SoundManager.Instance.PlaySound(SoundType.Pop);
        var up = Object.LocalPosition + new Vector3(GameRandom.Cosmetic.Float(-Side, Side), Height, GameRandom.Cosmetic.Float(-Side, Side));
        Tweens.Sequence(Object).Append(Object.LocalMoveTo(up, RiseSeconds))
            .Join(Object.RotateTo(GameRandom.Cosmetic.InUnitSphere() * 360, TurnSeconds))
            .Join(Object.ScaleTo(InAir, TurnSeconds)).Call(JumpToPlayer);
    }

    void JumpToPlayer()
    {
        PTween.DoGlobalJump(Object, _player, JumpSeconds, 1, Chest, () =>
        {
            Object.Active = false;
            onCarpetPartDestroyed.Raise();
        });
        Object.ScaleTo(Last, JumpSeconds).Ease(Ease.InQuart);
    }
}
