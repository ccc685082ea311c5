/*
 * Names no player, as the token in the header does; scoreType travels as "add" or "replace".
 */
namespace _Game.Scripts;

public sealed record SubmitScore(int score, ScoreType scoreType);
