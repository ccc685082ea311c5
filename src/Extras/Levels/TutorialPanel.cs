namespace _Game.Scripts;

/// <summary>Owns a <see cref="TutorialPanel"/>.</summary>
public interface ITutorialPanel;

/// <summary>The panel that holds what teaches a level.</summary>
public sealed class TutorialPanel : Panel
{
    public ITutorialPanel? listener;
}
