namespace Quenvar.SceneBuilders;

/// <summary>Lets parts of a scene hear what happens in the economy.</summary>
static class EventListenerProps
{
    /// <summary>Calls back for each event of a channel, for as long as the host is active.</summary>
    public static void Listen(SceneObject host, ObjectEvent channel, Action<object?> response) => host.Add<ObjectEventListener>(listener =>
    {
        listener.gameEvent = channel;
        listener.eventResponse.Add(response);
    });
}
