namespace _Game.Scripts;

/// <summary>The ready vibration patterns, numbered as the device knows them.</summary>
public enum HapticType
{
    Selection, Success, Warning, Failure, LightImpact, MediumImpact, HeavyImpact, RigidImpact, SoftImpact, None,
}
