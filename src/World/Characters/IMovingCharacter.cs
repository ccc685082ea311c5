namespace PlovikStudio.ArcadeIdleSystem.Characters;

/// <summary>Whatever walks and is animated. Its animator controllers listen to it.</summary>
public interface IMovingCharacter
{
    bool IsMoving { get; }

    SceneObject Transform { get; }

    /// <summary>Where the player steers the character; zero for those who find the way alone.</summary>
    Vector3 AppliedMovementVector { get; }

    /// <summary>Called with the character's velocity, again and again, also while it stands.</summary>
    Action<Vector3>? OnMovementTick { get; set; }

    /// <summary>Called with the new <see cref="AnimationSpeed"/>.</summary>
    Action<float>? OnSpeedChange { get; set; }

    /// <summary>How much faster than usual the character's walking looks.</summary>
    float AnimationSpeed { get; set; }
}
