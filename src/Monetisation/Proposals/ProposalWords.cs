namespace Quenvar.Monetisation;

/// <summary>What the window says that proposes an offer.</summary>
/// <param name="Header">The title of the window.</param>
/// <param name="Icon">The picture on show.</param>
/// <param name="Lines">What the player gets, each line with one of the <see cref="LineIcons"/>.</param>
public sealed record ProposalWords(string Header, Picture Icon, params (string Icon, string Text)[] Lines);
