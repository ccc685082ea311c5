using System.Numerics;
using _Game.Scripts;

namespace Quenvar.Playthrough;

/// <summary>Watches the staff of the car wash: how long jobs wait to be begun, and whether anybody stands still with one.</summary>
sealed class StaffWatch
{
    const float Moved = 0.05f;

    readonly Dictionary<ICarMapWorkerTask, double> _waiting = [];
    readonly Dictionary<CarWashWorker, (Vector3 Place, double Since)> _stands = [];

    public StaffWatch()
    {
        foreach (var task in Scenes.FindAll<ICarMapWorkerTask>(inactive: true))
        {
            task.OnTaskArised += arisen => _waiting.TryAdd(arisen, Clock.GameTime);
            task.OnTaskStarted += (started, _) => _waiting.Remove(started);
        }
    }

    /// <summary>Seconds until somebody began a job, at most.</summary>
    public float LongestWait { get; private set; }

    /// <summary>Seconds that somebody stood still on his way to a job, at most.</summary>
    public float LongestStand { get; private set; }

    public int Workers => _stands.Count;

    /// <summary>Called once a frame.</summary>
    public void Look()
    {
        foreach (double since in _waiting.Values) LongestWait = MathF.Max(LongestWait, (float)(Clock.GameTime - since));
        foreach (var handler in CarWashSceneController.Current.CarWashWorkerManager.WorkerHandlers.Values)
            foreach (var worker in ((WorkerHandler)handler).Workers)
            {
                bool isOnHisWay = worker.MapWorkerTask is { } job && _waiting.ContainsKey(job);
                if (!_stands.TryGetValue(worker, out var stand) || !isOnHisWay || Vector3.Distance(stand.Place, worker.Position) > Moved)
                    _stands[worker] = (worker.Position, Clock.GameTime);
                else LongestStand = MathF.Max(LongestStand, (float)(Clock.GameTime - stand.Since));
            }
    }
}
