using ZandrelSDK;

namespace Quenvar.Extras;

/// <summary>What the sample screens ask the game server. To have none is normal, so that is logged, but not as an error.</summary>
static class SampleServerRequests
{
    public static INakamaAdapter Adapter => Zandrel.NakamaAdapter.IsAlive() ? Zandrel.NakamaAdapter : throw new MissingServerException();

    /// <summary>Does something on the server for a button. What goes wrong is logged here and passed on to those who wait for the end.</summary>
    public static async Task Use(Func<INakamaAdapter, Task> act)
    {
        try
        {
            await act(Adapter);
        }
        catch (MissingServerException missing)
        {
            ZandrelLogger.Log(missing.Message);
            throw;
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogException(failure);
            throw;
        }
    }

    sealed class MissingServerException() : Exception("There is no game server.");
}
