namespace Quenvar.SceneBuilders;

/// <summary>The words and the picture of an offer.</summary>
/// <param name="Key">Key of the offer in the table of ticket prices.</param>
/// <param name="Id">Id of the offer for analytics and quests.</param>
/// <param name="Title">Text on the ribbon.</param>
/// <param name="Headline">Text below the picture.</param>
/// <param name="Detail">What the offer gives, in one or two lines.</param>
/// <param name="Picture">The picture on show.</param>
/// <param name="Bubble">Text on a small flag at the picture.</param>
public sealed record RewardOfferWords(string Key, string Id, string Title, string Headline, string Detail, Picture Picture, string Bubble = "");
