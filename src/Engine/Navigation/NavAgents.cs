using System.Numerics;

namespace Quenvar.Engine;

/// <summary>All agents that are on: lets them walk, then draws those apart that stand in each other.</summary>
static class NavAgents
{
    const float DrawnDistance = 0.7f, FarthestAside = 0.6f, AsideTime = 0.15f;

    static readonly List<NavAgent> Agents = [], Walking = [];

    static NavAgents() => Statics.OnReset(Agents.Clear);

    public static void Add(NavAgent agent) => Agents.Add(agent);

    public static void Remove(NavAgent agent) => Agents.Remove(agent);

    public static void Run()
    {
        Walking.AddRange(Agents);
        foreach (NavAgent agent in Walking)
        {
            if (!agent.IsOn) continue;
            try { agent.Walk(Clock.Delta); }
            catch (Exception failure) { Log.Exception(failure, $"Walking of {agent}"); }
        }
        Walking.Clear();
        StandApart();
    }

    /// <summary>Sorted along x, which they nearly are from the last frame, each looks only at those just beside it.</summary>
    static void StandApart()
    {
        for (int i = 1; i < Agents.Count; i++)
        {
            for (int k = i; k > 0 && Agents[k].Position.X < Agents[k - 1].Position.X; k--) (Agents[k], Agents[k - 1]) = (Agents[k - 1], Agents[k]);
        }
        float part = 1 - MathF.Exp(-Clock.Delta / AsideTime);
        for (int i = 0; i < Agents.Count; i++)
        {
            Vector3 aside = Vector3.Zero;
            for (int k = i - 1; k >= 0 && IsBeside(i, k); k--) aside += Aside(Agents[i], Agents[k]);
            for (int k = i + 1; k < Agents.Count && IsBeside(i, k); k++) aside += Aside(Agents[i], Agents[k]);
            if (aside.Length() > FarthestAside) aside = aside.Normalized() * FarthestAside;
            Vector3 offset = Vector3.Lerp(Agents[i].DrawnOffset, aside, part);
            Agents[i].DrawnOffset = offset.LengthSquared() < 0.000001f ? Vector3.Zero : offset;
        }
    }

    static bool IsBeside(int a, int b) => MathF.Abs(Agents[a].Position.X - Agents[b].Position.X) < DrawnDistance;

    /// <summary>Half of what is missing to a proper distance; the other makes room for the other half.</summary>
    static Vector3 Aside(NavAgent agent, NavAgent other)
    {
        Vector3 away = (agent.Position - other.Position).Flat();
        float distance = away.Length();
        if (distance >= DrawnDistance) return Vector3.Zero;
        Vector3 way = away.Normalized();
        if (way == Vector3.Zero) way = agent.InstanceId < other.InstanceId ? Vector3.UnitX : -Vector3.UnitX;
        return way * ((DrawnDistance - distance) / 2);
    }
}
