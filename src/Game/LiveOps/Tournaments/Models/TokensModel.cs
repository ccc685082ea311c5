/*
 * Holds a token pair, either as the reply to a refresh or nested in AuthenticateModel.
 */
namespace _Game.Scripts;

/// <summary>Secrets: never logged.</summary>
public sealed class TokensModel : BaseModel
{
    public string? accessToken;
    public string? refreshToken;
}
