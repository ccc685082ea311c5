namespace _Game.Scripts;

/// <summary>Owns a <see cref="TutorialPanel"/>.</summary>
public interface ITutorialPanel;

/// <summary>Holds what teaches a level.</summary>
public sealed class TutorialPanel : Panel
{
    public ITutorialPanel? listener;
}
