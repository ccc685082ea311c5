namespace _Game.Scripts;

/// <summary>Somebody who carries a stack of things.</summary>
public interface IHasStacker
{
    IStacker Stacker { get; }
}
