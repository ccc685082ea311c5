namespace _Game.Scripts;

/// <summary>Has a stack of things.</summary>
public interface IHasStacker
{
    IStacker Stacker { get; }
}
