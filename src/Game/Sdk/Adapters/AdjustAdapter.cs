using Quenvar.Services;
using ZandrelSDK;

namespace ZandrelAdjust;

/// <summary>Tells an outside service which milestones a player has reached. Nothing waits for it.</summary>
public sealed class AdjustAdapter : BaseAdapter<AdjustAdapter>, IAdjustAdapter
{
    public override int Order => 3;

    protected override Tag Tag => Tag.ZandrelAdjust;

    public void TrackEvent(string token, IReadOnlyDictionary<string, object?>? parameters = null) =>
        OutsideServices.Current.Attribution?.Send(token, parameters);

    protected override void StartService() => Start(OutsideServices.Current.Attribution);
}
