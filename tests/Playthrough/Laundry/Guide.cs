using System.Numerics;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Knows the ways round the furniture, as a player sees them: an invisible walker that goes a step ahead and waits.</summary>
sealed class Guide
{
    const float Ahead = 0.9f, There = 0.2f;

    NavAgent? _scout;
    Vector3 _goal;

    /// <summary>Steers the player; true once there, with the stick let go.</summary>
    public bool Lead(PlayerHands hands, Vector3 goal)
    {
        var player = GameManager.Instance.PlayerTransform;
        if (!_scout) Scenes.Create("Scout", build: made => _scout = made.Add<NavAgent>(agent =>
        {
            agent.Acceleration = 1000;
            agent.Speed = 12;
        }));
        if (goal != _goal || (_scout!.Position - player.Position).Flat().Length() > Ahead * 3)
        {
            _goal = goal;
            _scout!.PlaceAt(player.Position);
            _scout.GoTo(goal);
        }
        var way = (_scout.Position - player.Position).Flat();
        _scout.Speed = way.Length() > Ahead ? 0.01f : 12;
        bool isThere = !_scout.HasPath && way.Length() < There;
        hands.Stick = isThere ? Vector2.Zero : new Vector2(way.X, way.Z).Normalized();
        return isThere;
    }
}
