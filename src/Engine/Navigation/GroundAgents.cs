namespace Quenvar.Engine;

/// <summary>All agents that are on: lets them walk, then draws those apart that stand in each other.</summary>
static class GroundAgents
{
    const float MaxAsideDistance = 0.6f, AsideSeconds = 0.15f;

    /// <summary>
    /// How far walkers are drawn beside their way, each at a distance of its own, once they are as near to another as half of a proper distance:
    /// those in a file would only be pushed along it, and so stay in each other.
    /// </summary>
    const float MaxSideDistance = 0.35f;

    /// <summary>Counting on by this share of a range again and again never comes near to the last few places.</summary>
    const float GoldenShare = 0.618f;

    /// <summary>
    /// A metre between people behind each other counts as so much beside each other: from above, who stands in front hides the other.
    /// </summary>
    const float DepthScale = 0.7f;

    /// <summary>An angle in radians: turning by it again and again never comes back to the same direction.</summary>
    const float GoldenAngleRadians = 2.4f;

    /// <summary>Number of squares to a side of the ground before they repeat; a power of two.</summary>
    const int SquaresPerSide = 32;

    const int NoAgent = -1;

    /// <summary>Of a heap in one square each agent only minds so many, those that came last. Nobody could tell them all apart anyway.</summary>
    const int MaxMindedAgents = 12;

    struct AgentSpot
    {
        /// <summary>Where the agent stands and how far aside it is drawn, with depths already multiplied by <see cref="DepthScale"/>.</summary>
        public Vector2 Position, Aside;

        public float ClearanceWidth;

        /// <summary>The share of a proper distance that is missing to the nearest other agent.</summary>
        public float Crowding;

        /// <summary>The agent that came to the same square before.</summary>
        public int PreviousInSquare;
    }

    static readonly List<GroundAgent> Agents = [], Walking = [];
    static readonly int[] NewestInSquares = new int[SquaresPerSide * SquaresPerSide];
    static AgentSpot[] s_spots = [];

    static int s_addedCount;

    static GroundAgents() => Statics.OnReset(() =>
    {
        Agents.Clear();
        s_addedCount = 0;
    });

    public static void Add(GroundAgent agent)
    {
        Agents.Add(agent);
        agent.SideDistance = (s_addedCount++ * GoldenShare % 1 * 2 - 1) * MaxSideDistance;
    }

    public static void Remove(GroundAgent agent) => Agents.Remove(agent);

    public static void Run()
    {
        Walking.AddRange(Agents);
        foreach (GroundAgent agent in Walking)
        {
            if (!agent.IsActiveAndEnabled) continue;
            try { agent.Walk(Clock.Delta); }
            catch (Exception failure) { Log.Exception(failure, $"Walking of {agent}"); }
        }
        Walking.Clear();
        StandApart();
    }

    /// <summary>Draws agents apart, gliding there.</summary>
    static void StandApart()
    {
        Array.Fill(NewestInSquares, NoAgent);
        if (s_spots.Length < Agents.Count) s_spots = new AgentSpot[Agents.Count * 2];
        for (int i = 0; i < Agents.Count; i++) FindSpot(i);
        float share = 1 - MathF.Exp(-Clock.Delta / AsideSeconds);
        for (int i = 0; i < Agents.Count; i++)
        {
            if (Agents[i].PushesOthers) continue;
            Vector2 aside = s_spots[i].Aside / new Vector2(1, DepthScale);
            Vector3 forward = Agents[i].Velocity.Normalised();
            aside += new Vector2(forward.Z, -forward.X) * (Agents[i].SideDistance * MathF.Min(1, s_spots[i].Crowding * 2));
            if (aside.Length() > MaxAsideDistance) aside *= MaxAsideDistance / aside.Length();
            Vector3 offset = Vector3.Lerp(Agents[i].DrawnOffset, new(aside.X, 0, aside.Y), share);
            Agents[i].DrawnOffset = offset.LengthSquared() < 0.000001f ? Vector3.Zero : offset;
        }
    }

    /// <summary>
    /// Pushes an agent and those before it apart that stand in its own square of the ground or the eight around it.
    /// The squares repeat, so there are enough for any place.
    /// </summary>
    static void FindSpot(int agent)
    {
        Vector3 position = Agents[agent].Position;
        if (Agents[agent].PushesOthers) position += Agents[agent].DrawnOffset;
        var at = new Vector2(position.X, position.Z * DepthScale);
        int column = (int)MathF.Floor(at.X / GroundAgent.MaxClearanceWidth), row = (int)MathF.Floor(at.Y / GroundAgent.MaxClearanceWidth);
        s_spots[agent] = new() { Position = at, ClearanceWidth = Agents[agent].ClearanceWidth };
        for (int nearRow = row - 1; nearRow <= row + 1; nearRow++)
            for (int nearColumn = column - 1; nearColumn <= column + 1; nearColumn++) PushApart(agent, SquareIndexOf(nearColumn, nearRow));
        ref int newest = ref NewestInSquares[SquareIndexOf(column, row)];
        s_spots[agent].PreviousInSquare = newest;
        newest = agent;
    }

    static void PushApart(int agent, int square)
    {
        int other = NewestInSquares[square];
        for (int minded = 0; other != NoAgent && minded < MaxMindedAgents; minded++)
        {
            Push(agent, other);
            other = s_spots[other].PreviousInSquare;
        }
    }

    static int SquareIndexOf(int column, int row) => (column & SquaresPerSide - 1) + (row & SquaresPerSide - 1) * SquaresPerSide;

    static Vector2 DirectionOf(int agent)
    {
        var (sin, cos) = MathF.SinCos(agent * GoldenAngleRadians);
        return new(cos, sin);
    }

    /// <summary>Moves two agents apart: each makes half of the room that is missing to a proper distance, whoever is pushed all of it.</summary>
    static void Push(int a, int b)
    {
        Vector2 away = s_spots[a].Position - s_spots[b].Position;
        float distance = away.Length(), proper = (s_spots[a].ClearanceWidth + s_spots[b].ClearanceWidth) / 2;
        if (distance >= proper) return;
        // Those in one spot all get a direction of their own.
        Vector2 offset = distance > 0.00001f ? away / distance : (DirectionOf(a) - DirectionOf(b)).Normalised();
        offset *= (proper - distance) / 2;
        s_spots[a].Aside += Agents[b].PushesOthers ? 2 * offset : offset;
        s_spots[b].Aside -= Agents[a].PushesOthers ? 2 * offset : offset;
        float crowding = 1 - distance / proper;
        s_spots[a].Crowding = MathF.Max(s_spots[a].Crowding, crowding);
        s_spots[b].Crowding = MathF.Max(s_spots[b].Crowding, crowding);
    }
}
