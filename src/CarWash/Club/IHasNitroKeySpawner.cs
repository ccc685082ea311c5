namespace _Game.Scripts;

/// <summary>Drops keys of the club when it is bought.</summary>
public interface IHasNitroKeySpawner : IUniqueKeyContainer, IHasTransform
{
    INitroKeySpawner NitroKeySpawner { get; }
}
