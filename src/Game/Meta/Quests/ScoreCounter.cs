using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// Where paying points in the laundry report points for a tournament. Whoever runs one listens; without one they are worth nothing.
/// </summary>
public sealed class ScoreCounter : Singleton<ScoreCounter>
{
    public event Action<int>? onScored;

    public void AddScore(int score) => onScored.Raise(score);
}
