namespace _Game.Scripts.ActionQueueSystem.Interfaces;

/// <summary>Owner of a scripted sequence that must not overlap with others.</summary>
public interface IHasActionElement
{
    /// <summary>Runs the routines of the sequence.</summary>
    Component Component { get; }

    ActionElement ActionElement { get; }

    string Name { get; }
}
