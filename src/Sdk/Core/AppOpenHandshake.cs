using ZandrelSDK;

namespace Quenvar.Sdk;

/// <summary>Introduces the player to the server and hears its greeting, in a few tries if need be. Part of <see cref="ZandrelStart"/>.</summary>
sealed class AppOpenHandshake(ZandrelCore core)
{
    /// <summary>How the server greets: with a new greeting, or by saying that the last one still holds.</summary>
    const int NewGreetingStatus = 200, SameGreetingStatus = 204;

    /// <summary>There may be a greeting from the server soon. The first failure ends that, though later tries may still succeed.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>The server's greeting that is in force.</summary>
    public OpenResponse OpenResponse { get; private set; } = OpenResponse.New();

    public IEnumerator SendAppOpenRequest()
    {
        IsWaiting = true;
        var payload = UserPayload.New();
        var cached = ReadCache();
        var settings = ZandrelSettings.Instance;
        bool isSuccess = false;
        for (int tries = 1; ; tries++)
        {
            var request = Request.New(RequestType.UserOpen, payload, "POST");
            yield return core.Api.RequestWithResponse<OpenResponse>(request, OnSuccess, reply =>
            {
                ZandrelLogger.LogWarning($"App open failed with message: {reply.Message}");
                core.EnqueueRequest(request);
                IsWaiting = false;
            });
            if (isSuccess || tries >= settings.openMaxRetryAttempts) break;
            yield return Wait.Seconds(settings.openRetryDelaySeconds);
        }
        if (!isSuccess) ZandrelLogger.Log("Failed to send open request after retries.");
        IsWaiting = false;

        void OnSuccess(Response<OpenResponse> reply)
        {
            if (reply.ResponseCode == SameGreetingStatus && cached is not null)
            {
                core.SendCustomEvent("hashed_open_response");
                OpenResponse = cached;
            }
            else if (reply is { ResponseCode: NewGreetingStatus, data: { } greeting })
            {
                OpenResponse = greeting;
                FileUtils.SaveToFile(FileType.OpenResponseCache, greeting);
            }
            else return;
            isSuccess = true;
            if (OpenResponse.zandrelId.Length > 0) core.Identity.UpdateZandrelId(OpenResponse.zandrelId, writeFile: true);
        }
    }

    static OpenResponse? ReadCache()
    {
        try
        {
            return FileUtils.ReadFromFile<OpenResponse>(FileType.OpenResponseCache);
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogWarning($"The last greeting can't be read: {failure.Message}");
            return null;
        }
    }
}
