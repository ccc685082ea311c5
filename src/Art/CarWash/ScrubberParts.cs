namespace Quenvar.Art.CarWash;

/// <summary>The brushes and nozzles of an arch through which a car is washed. Its owner says what they do.</summary>
public sealed record ScrubberParts(ParticleEmitter Foam, ParticleEmitter Water, Turning[] Brushes)
{
    /// <summary>Lets foam or water flow, or neither. The brushes turn while there is any.</summary>
    public void SetFlowing(bool foams, bool rinses)
    {
        foreach (var brush in Brushes) brush.IsWorking = foams || rinses;
        Foam.SetFlowing(foams);
        Water.SetFlowing(rinses);
    }
}
