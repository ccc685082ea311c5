namespace Quenvar.Playthrough;

/// <summary>Plays one level after the other: picks up all soap, chooses the better gates and waits until the way is free.</summary>
sealed class LevelBot : Bot
{
    /// <summary>How far along the lane hazards reach, where in it they don't, and how far aside a cart must be.</summary>
    const float BarReach = 3, HazardReach = 1.7f, RimX = 3.1f, CartAsideDistance = 1.9f;

    Level? _counted;
    int _finished, _failed, _best;

    public override IEnumerable<(string Name, float Value)> Figures =>
        [("levels_finished", _finished), ("levels_failed", _failed), ("best_block", _best)];

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        var level = LevelManager.Instance ? LevelManager.Instance.CurrentLevel : null;
        if (!level || !level.player || hands.IsTapping) return;
        if (level.state is Level.State.Succeed or Level.State.Failed) Leave(hands, level);
        else if (!level.IsFinished) Walk(hands, level.player.Object, FindGoal(level.player.Position));
    }

    void Leave(PlayerHands hands, Level level)
    {
        bool isWon = level.state == Level.State.Succeed;
        if (level != _counted)
        {
            _counted = level;
            if (!isWon) _failed++;
            else
            {
                _finished++;
                _best = Math.Max(_best, level.player!.Find<CourseRules>()!.ReachedStep!.score);
            }
        }
        hands.Tap(isWon ? "SucceededButton" : "FailedButton");
    }

    /// <summary>Past a hazard along the rim of the lane; past a cart when that is at the other side.</summary>
    static Vector3 FindGoal(Vector3 here)
    {
        foreach (var obstacle in ObstacleManager.Instance.obstacles)
        {
            float ahead = obstacle.Position.Z - here.Z, across = obstacle.model.Position.X;
            float reach = obstacle.type == Obstacle.Type.Rotating ? BarReach : HazardReach;
            if (ahead < -reach || ahead > reach + 1.5f) continue;
            bool isCart = obstacle.type == Obstacle.Type.Moving;
            if (isCart && ahead < reach - 0.3f) return here + Vector3.UnitZ;
            if (isCart && MathF.Abs(across) < CartAsideDistance) return here with { Z = MathF.Min(here.Z + 1, obstacle.Position.Z - reach) };
            float side = isCart ? -MathF.Sign(across) * CartAsideDistance : -RimX;
            bool isAside = MathF.Abs(here.X - side) < 0.3f;
            return new(side, 0, isAside || ahead > reach ? here.Z + 1 : here.Z);
        }
        return FindNextSoapOrGate(here);
    }

    /// <summary>The next piece of soap or the better gate, whatever comes first.</summary>
    static Vector3 FindNextSoapOrGate(Vector3 here)
    {
        var goal = new Vector3(0, 0, here.Z + 3);
        float nearest = float.MaxValue;
        foreach (var soap in Scenes.FindAll<Collectible>()) Consider(soap.Position);
        foreach (var gate in Scenes.FindAll<Door>())
            if (!gate.isTriggered && gate.neighbourDoors.TrueForAll(other => CountAfter(gate) >= CountAfter(other))) Consider(gate.Position);
        return goal;

        void Consider(Vector3 place)
        {
            if (place.Z < here.Z + 0.2f || place.Z >= nearest) return;
            nearest = place.Z;
            goal = place with { Z = place.Z + 0.5f };
        }
    }

    static float CountAfter(Door gate)
    {
        float count = CollectibleManager.Instance.GetCollectibleType1Amount(), value = gate.CalculateValue(count);
        return gate.doorItem.operation switch
        {
            OperationType.Multiply => count + value,
            OperationType.Divide => count - value,
            _ => value,
        };
    }
}
