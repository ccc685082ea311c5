/*
 * Answers the request for a player's token, of which TournamentAPI keeps only the access token.
 */
namespace _Game.Scripts;

public sealed class AuthenticateModel : BaseModel
{
    public TokensModel? tokens;
}
