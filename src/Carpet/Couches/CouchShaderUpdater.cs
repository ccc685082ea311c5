using Quenvar.Art.Carpet;

namespace _Game.Scripts;

/// <summary>
/// Lets the colour of a whole couch follow how much of it is foamed and rinsed. Owned by the couch; runs on its ticks while there is a way to go.
/// </summary>
public sealed class CouchShaderUpdater
{
    const float ColourEasing = 5, NegligibleShare = 0.02f;

    public CouchView couchView = null!;

    Couch _couch = null!;

    public void ResolveDependencies(Couch couch) => _couch = couch;

    public void OnFoam()
    {
        _couch.onTick -= UpdateFoamingShader;
        _couch.onTick += UpdateFoamingShader;
    }

    public void OnWater()
    {
        _couch.onTick -= UpdateWateringShader;
        _couch.onTick += UpdateWateringShader;
    }

    public void SetShadersToDirty()
    {
        _couch.onTick -= UpdateFoamingShader;
        _couch.onTick -= UpdateWateringShader;
        couchView.DirtShare = 1;
        couchView.FoamShare = 0;
    }

    public void UpdateFoamingShader()
    {
        couchView.FoamShare = Approach(_couch.GetProgressState(CouchCleanableSpot.States.Foamed), out bool isThere);
        if (isThere) _couch.onTick -= UpdateFoamingShader;
    }

    public void UpdateWateringShader()
    {
        float share = Approach(1 - _couch.GetProgressState(CouchCleanableSpot.States.Watered), out bool isThere);
        couchView.FoamShare = share;
        couchView.DirtShare = share;
        if (isThere) _couch.onTick -= UpdateWateringShader;
    }

    /// <summary>Takes the foam one frame nearer to its goal.</summary>
    float Approach(float target, out bool isThere)
    {
        float foam = couchView.FoamShare + (target - couchView.FoamShare) * Math.Clamp(ColourEasing * Clock.Delta, 0, 1);
        isThere = MathF.Abs(foam - target) <= NegligibleShare;
        return foam;
    }
}
