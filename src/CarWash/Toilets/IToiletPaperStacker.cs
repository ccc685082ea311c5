namespace _Game.Scripts;

/// <summary>Somebody who carries the rolls of paper for the toilets.</summary>
public interface IToiletPaperStacker
{
    IStacker Stacker { get; }
}
