namespace Quenvar.SceneBuilders;

/// <summary>Lets parts of a scene hear what happens elsewhere, such as in the economy.</summary>
static class EventListenerProps
{
    /// <summary>Calls back for each event of a channel, for as long as the host is active.</summary>
    public static void Listen(SceneObject host, ObjectEvent channel, Action<object?> response) => host.Add<ObjectEventListener>(listener =>
    {
        listener.gameEvent = channel;
        listener.eventResponse.Add(response);
    });

    /// <inheritdoc cref="Listen(SceneObject, ObjectEvent, Action{object})"/>
    public static void Listen(SceneObject host, VoidEvent channel, Action response) => host.Add<VoidEventListener>(listener =>
    {
        listener.gameEvent = channel;
        listener.eventResponse.Add(_ => response());
    });
}
