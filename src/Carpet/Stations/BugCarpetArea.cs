namespace _Game.Scripts;

public enum BugCarpetStates { Idle, Buggy, Dirty, Cleaned }

/// <summary>
/// A station for carpets that are full of bugs. All of them are sucked up, then the carpet is sprayed until it is clean.
/// Bugs tell it where they go and when they are gone.
/// </summary>
public sealed class BugCarpetArea : CarpetStation
{
    /// <summary>Layers of the carpet: the vacuum works while it lies on the first, the sprayer afterwards.</summary>
    public const string CrawlingLayerName = "Crawling", StainedLayerName = "Stained";

    const float PopSeconds = 0.35f, MaxPopDelay = 0.5f, BarSeconds = 0.2f, SprayHoldSeconds = 0.3f;

    /// <summary>How much dirt the first spray leaves, and how soft the dirt's edges are then and at the end.</summary>
    const float SprayedDirtShare = 0.8f, MaxGradientWidth = 0.2f, MinGradientWidth = 0.01f;

    public BugCarpetStates bugCarpetStates;
    public Template<Bug> bugTemplate = null!;

    /// <summary>Spots of the carpet where bugs can go, and those where some are.</summary>
    public List<BugSpot> emptyBugSpots = [];
    public readonly List<BugSpot> filledBugSpots = [];

    /// <summary>Particles over a carpet on which nobody would lie down.</summary>
    public ParticleEmitter buggyFx = null!;

    public int currentBugCount, totalBugCount;
    public float currentSprayTime;

    double _sprayedUntil;
    bool _isDissolving;

    public override CarpetCleaningMachineType WantedMachine => bugCarpetStates switch
    {
        BugCarpetStates.Buggy => CarpetCleaningMachineType.BugVacuum,
        BugCarpetStates.Dirty => CarpetCleaningMachineType.BugSprayer,
        _ => CarpetCleaningMachineType.None,
    };

    /// <summary>Whether the sprayer touched the carpet a moment ago.</summary>
    public bool IsSpraying => Clock.GameTime < _sprayedUntil;

    protected override CarpetWorkStep Step => bugCarpetStates == BugCarpetStates.Dirty ? CarpetWorkStep.Second : CarpetWorkStep.First;

    /// <summary>What is left of the present step: bugs, or seconds of spraying. On a carpet that still unrolls nobody has counted the bugs.</summary>
    protected override float WorkLeft => bugCarpetStates switch
    {
        BugCarpetStates.Buggy => currentBugCount,
        BugCarpetStates.Dirty => SprayDuration - currentSprayTime,
        _ => totalBugCount,
    };

    /// <summary>Seconds of spraying after which a carpet is clean.</summary>
    static float SprayDuration => LaundryRemoteConfig.Current.carpetSprayDuration;

    public override void OnDirtyOpeningFinished() => TakeUpWork(CarpetWorkStep.First, totalBugCount);

    public override void OnTakeItemFromOutputStorage()
    {
        base.OnTakeItemFromOutputStorage();
        bugCarpetStates = BugCarpetStates.Idle;
    }

    /// <summary>Sprays the carpet. Called in every frame in which the sprayer touches it.</summary>
    public void Spray()
    {
        _sprayedUntil = Clock.GameTime + SprayHoldSeconds;
        if (!_isDissolving) StartRoutine(DissolveSprayedDirt());
    }

    /// <summary>Sets the number of bugs. One spot always stays free, so that they can move.</summary>
    protected override void OnStart() => totalBugCount = Math.Min(LaundryRemoteConfig.Current.carpetBugCount, emptyBugSpots.Count - 1);

    protected override void LayNextCarpet()
    {
        currentSprayTime = 0;
        currentBugCount = 0;
        Lay(CleanManager.Instance.GetBugCarpetTextureData());
    }

    protected override void TakeUpWork(CarpetWorkStep step, float workLeft)
    {
        buggyFx.SetFlowing(true);
        if (step == CarpetWorkStep.Second)
        {
            OnBugsGone();
            currentSprayTime = SprayDuration - workLeft;
            waterProgressUI.SetProgressBar(currentSprayTime / SprayDuration);
            return;
        }
        cloth.BeginStep(CrawlingLayerName, currentCarpetTextureData.dirtyTexture, currentCarpetTextureData.cleanedTexture);
        foamProgressUI.SetProgressBar(totalBugCount > 0 ? 1 - workLeft / totalBugCount : 0);
        foamProgressUI.ShowUI();
        bugCarpetStates = BugCarpetStates.Buggy;
        for (int i = 0; i < workLeft; i++) SpawnBug();
        if (currentBugCount == 0) OnBugsGone();
    }

    void SpawnBug()
    {
        currentBugCount++;
        var bug = Pool.Take(bugTemplate, Object);
        bug.onVacuumed += OnVacuumed;
        bug.onMovementComplete += SendOn;
        bug.ScaleTo(LaundryRemoteConfig.Current.bugSize, PopSeconds).From(Vector3.Zero).Delay(GameRandom.Cosmetic.Float(0, MaxPopDelay))
            .Ease(Ease.OutBack);
        var spot = TakeSpot();
        bug.Position = spot.Position;
        bug.Object.EulerAngles = new(0, GameRandom.Float(0, 360), 0);
        SendOn(bug, spot);
    }

    /// <summary>Sends a bug to another spot, which is chosen before the old one is free: no bug stays where it is.</summary>
    void SendOn(Bug bug, BugSpot from)
    {
        var target = TakeSpot();
        FreeSpot(from);
        bug.Move(target);
    }

    void OnVacuumed(Bug bug)
    {
        currentBugCount--;
        foamProgressUI.ChangeProgressBar(1 - (float)currentBugCount / totalBugCount, BarSeconds);
        FreeSpot(bug.currentBugSpot);
        bug.onVacuumed -= OnVacuumed;
        bug.onMovementComplete -= SendOn;
        if (currentBugCount == 0) OnBugsGone();
    }

    void OnBugsGone()
    {
        bugCarpetStates = BugCarpetStates.Dirty;
        cloth.BeginStep(StainedLayerName, currentCarpetTextureData.dirtyTexture, currentCarpetTextureData.cleanedTexture);
        foamProgressUI.HideUI();
        waterProgressUI.SetProgressBar(0);
        waterProgressUI.ShowUI();
    }

    /// <summary>Lets the dirt go while somebody sprays. The next spray goes on where the last one ended.</summary>
    IEnumerator DissolveSprayedDirt()
    {
        float duration = SprayDuration;
        _isDissolving = true;
        while (IsSpraying && currentSprayTime < duration)
        {
            yield return Wait.EndOfFrame;
            currentSprayTime += Clock.Delta;
            float progress = MathF.Min(1, currentSprayTime / duration);
            waterProgressUI.SetProgressBar(progress);
            cloth.Dissolve(SprayedDirtShare * (1 - progress), float.Lerp(MaxGradientWidth, MinGradientWidth, progress));
        }
        _isDissolving = false;
        if (currentSprayTime < duration || bugCarpetStates != BugCarpetStates.Dirty) yield break;
        bugCarpetStates = BugCarpetStates.Cleaned;
        waterProgressUI.HideUI();
        buggyFx.SetFlowing(false);
        RollUp();
    }

    BugSpot TakeSpot()
    {
        var spot = emptyBugSpots[GameRandom.Int(0, emptyBugSpots.Count)];
        emptyBugSpots.Remove(spot);
        filledBugSpots.Add(spot);
        return spot;
    }

    void FreeSpot(BugSpot spot)
    {
        filledBugSpots.Remove(spot);
        emptyBugSpots.Add(spot);
    }
}
