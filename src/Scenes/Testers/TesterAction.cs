namespace Quenvar.SceneBuilders;

/// <summary>A button on a testers' sheet.</summary>
/// <param name="Name">What bots know the button by.</param>
/// <param name="Caption">Text on the button.</param>
/// <param name="Run">What a press does.</param>
/// <param name="AsksTwice">Whether it takes a second press, as for what can't be taken back.</param>
sealed record TesterAction(string Name, string Caption, Action Run, bool AsksTwice = false);
