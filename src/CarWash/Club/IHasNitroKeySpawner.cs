namespace _Game.Scripts;

/// <summary>Something that drops keys of the club when it is bought.</summary>
public interface IHasNitroKeySpawner : IUniqueKeyContainer, IHasTransform
{
    INitroKeySpawner NitroKeySpawner { get; }
}
