/*
 * Brings the player's own row, requested with his token instead of the studio's.
 */
namespace _Game.Scripts;

public sealed class UserRankModel : BaseModel
{
    public RankModel? result;
}
