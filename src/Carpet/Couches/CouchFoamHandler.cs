using Quenvar.Art.Carpet;

namespace _Game.Scripts;

/// <summary>Lets foam swell up and vanish on the spots of a couch. Owned and called by the couch.</summary>
public sealed class CouchFoamHandler
{
    const float MinGrowthScale = 1.2f, MaxGrowthScale = 1.35f, GrowthSeconds = 0.4f, RinseSeconds = 0.25f;

    /// <summary>How far above a spot the splash is seen.</summary>
    static readonly Vector3 SplashOffset = Vector3.UnitY;

    /// <summary>Shows foam and water on the cloth itself.</summary>
    public CouchView couchView = null!;

    /// <summary>Played where a spot is rinsed.</summary>
    public ParticleEmitter wateredParticleSystem = null!;

    readonly Dictionary<CouchCleanableSpot, List<FoamModel>> _foamRegions = [];
    Couch _couch = null!;
    SceneObject[] _foamModels = [];

    /// <summary>Takes the lumps of foam from the couch, whose first child carries them all.</summary>
    public void ResolveDependencies(Couch couch)
    {
        _couch = couch;
        _foamModels = [.. couch.Object.Child(0).Children];
        HideFoam();
    }

    /// <summary>Finds the lumps of foam that lie on each spot; one on a border belongs to both.</summary>
    public void GenerateFoamModelDictionary(CouchCleanableSpot[] spots, float height, float width)
    {
        foreach (var spot in spots)
        {
            var middle = _couch.PlaceOf(spot);
            _foamRegions[spot] = [.. from lump in _foamModels
                let away = Vector3.Abs(lump.Position - middle)
                where away.X <= width / 2 && away.Z <= height / 2
                select new FoamModel(lump, lump.LocalScale)];
        }
    }

    public void ActivateFoamsInRange(CouchCleanableSpot spot)
    {
        couchView.SpreadLook(_couch.PlaceOf(spot), CouchView.FoamedLook, GrowthSeconds);
        foreach (var (lump, fullSize) in _foamRegions[spot])
        {
            float growth = GameRandom.Cosmetic.Float(MinGrowthScale, MaxGrowthScale);
            Tweens.Kill(lump);
            lump.Active = true;
            lump.ScaleTo(fullSize * growth, growth * GrowthSeconds).From(Vector3.Zero);
        }
    }

    public void WaterFoamsInRange(CouchCleanableSpot spot)
    {
        couchView.SpreadLook(_couch.PlaceOf(spot), CouchView.WetLook, RinseSeconds);
        wateredParticleSystem.Object.Position = _couch.PlaceOf(spot) + SplashOffset;
        wateredParticleSystem.Play();
        foreach (var (lump, _) in _foamRegions[spot])
        {
            Tweens.Kill(lump);
            lump.ScaleTo(0, RinseSeconds).OnComplete(() => lump.Active = false);
        }
    }

    /// <summary>Makes the couch dirty and takes all foam away.</summary>
    public void Reset()
    {
        couchView.Soil();
        HideFoam();
    }

    void HideFoam()
    {
        foreach (var lump in _foamModels)
        {
            Tweens.Kill(lump);
            lump.Active = false;
        }
    }

    /// <summary>A lump of foam and its size at rest.</summary>
    readonly record struct FoamModel(SceneObject Lump, Vector3 FullSize);
}
