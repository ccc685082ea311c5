using System.Runtime.CompilerServices;
using _Game.Scripts.BuildingSystem;

namespace _Game.Scripts.ParticlePrefabSystem;

/// <summary>
/// Templates of things that are put into the world. The managers scene fills in those that all share; tests may leave some out. A business adds
/// properties for its own beside what takes them, and its scene sets them.
/// </summary>
public sealed class PrefabContainer
{
    readonly Dictionary<string, object> _businessTemplates = [];

    public Template<ParticleEmitter>? WorkerBoostParticlePrefab { get; init; }
    public Template<ParticleEmitter>? HeartParticlePrefab { get; init; }
    public Template<ParticleEmitter>? BatmanParticlePrefab { get; init; }
    public Template<LockGroup>? LockGroupPrefab { get; init; }

    public ParticleEmitter SpawnParticle(Template<ParticleEmitter> template) => Pool.Take(template);

    /// <summary>The template for the property that asks. One that no scene has set is an error.</summary>
    public Template<T> Get<T>([CallerMemberName] string name = "") where T : Component =>
        _businessTemplates.TryGetValue(name, out object? template)
            ? (Template<T>)template
            : throw new InvalidOperationException($"No scene has set the template {name}.");

    public void Set<T>(Template<T> template, [CallerMemberName] string name = "") where T : Component => _businessTemplates[name] = template;
}
