using PlovikStudio.ArcadeIdleSystem.Data;

namespace _Game.Scripts;

/// <summary>Lets wings beat faster the more speed their owner has bought, and faster still while he moves. On while he has wings.</summary>
public sealed class FairyWingController : Component
{
    const int FramesBetweenUpdates = 3;

    /// <summary>How fast the wings beat, by the level of the owner's speed; the last one is followed by the first.</summary>
    public float[] movementsPerUpgrade = [1, 1.1f, 1.2f, 1.3f, 1.4f, 1.5f];

    public float movementMultiplier = 1.5f;
    public CharacterItem characterItem = null!;
    public MotionClipPlayer animator = null!;

    CharacterPersistData _persistData = null!;
    IMovingCharacter? _movingCharacter;

    public float CalculateAnimSpeed()
    {
        int level = _persistData.upgrades.TryGetValue(nameof(CharacterLevelUpgradeType.MovementSpeed), out var speeds) ? speeds.currentLevel : 0;
        float speed = movementsPerUpgrade[level % movementsPerUpgrade.Length];
        return _movingCharacter.IsAlive() && _movingCharacter.IsMoving ? speed * movementMultiplier : speed;
    }

    protected override void OnCreate() => _movingCharacter = FindInParents<IMovingCharacter>();

    protected override void OnEnable() => _persistData = IdleInventory.GetCharacterData(characterItem);

    protected override void OnFrame()
    {
        if (Clock.Frame % FramesBetweenUpdates == 0) animator.Set(Figure.WingSpeed, CalculateAnimSpeed());
    }
}
