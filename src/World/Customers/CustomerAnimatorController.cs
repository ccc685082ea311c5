/*
 * Passes walking speed to the animator and redraws the doze variant whenever a clip reports the
 * end of a nap.
 */
namespace _Game.Scripts;

/// <summary>Animates one model of a customer. Whoever is stuck dozes now this way, now that.</summary>
public class CustomerAnimatorController : CharacterAnimatorController
{
    public static readonly int StuckRandom = NameHash.Of("StuckRand");

    public override void AnimateCharacterMovement(Vector3 movement) => SetAnimFloat(Magnitude, movement.Length());

    /// <summary>
    /// The upper bound is exclusive, so this sets 0 or 1, possibly the same again.
    /// </summary>
    public void PlayRandomStuckAnimation() => SetAnimFloat(StuckRandom, GameRandom.Cosmetic.Int(0, 2));

    protected override void OnEnable()
    {
        base.OnEnable();
        Animator.OnEvent += OnClipEvent;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Without this, each re-enabling would add another handler.
        Animator.OnEvent -= OnClipEvent;
    }

    void OnClipEvent(string name)
    {
        if (name == FigureClips.NapOver) PlayRandomStuckAnimation();
    }
}
