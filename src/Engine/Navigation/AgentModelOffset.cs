namespace Quenvar.Engine;

/// <summary>
/// Sits on an object of its own between a figure and its model, and slides it to where the agent above is to be drawn, after every frame's movement.
/// </summary>
public sealed class AgentModelOffset : Component
{
    GroundAgent? _agent;

    protected override void OnStart() => _agent = FindInParents<GroundAgent>();

    protected override void OnLateFrame()
    {
        if (!_agent || !Object.Parent) return;
        if (_agent.DrawnOffset == Vector3.Zero) Object.LocalPosition = Vector3.Zero;
        else Object.Position = Object.Parent.Position + _agent.DrawnOffset;
    }
}
