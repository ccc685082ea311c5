namespace _Game.Scripts;

/// <summary>A row of the board. Its name comes from a stranger.</summary>
public sealed class RankModel
{
    public int rank;
    public int score;
    public string? userId;
    public string? username;
}
