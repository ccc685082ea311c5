namespace _Game.Scripts;

/// <summary>Carries the rolls of paper for the toilets.</summary>
public interface IToiletPaperStacker
{
    IStacker Stacker { get; }
}
