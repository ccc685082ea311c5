/*
 * Takes calls from the native side and passes them on by two ways. Events go as JSON to
 * ZandrelPlugin, which catches and logs what fails; messages go to the ZandrelCore method whose
 * name they carry.
 */
namespace ZandrelSDK;

/// <summary>What the native side talks to.</summary>
sealed class BackgroundCallbackProxy : INativeListener
{
    public void OnEvent(string json)
    {
        ZandrelLogger.Log($"onEvent called with {json}");
        ZandrelPlugin.HandleBackgroundCallback(json);
    }

    public void OnMessage(string operation, string text)
    {
        var core = ZandrelCore.Instance;
        // A message that comes while there is no core is dropped.
        if (!core) return;
        switch (operation)
        {
            // The names of the methods are the protocol here: renaming one changes the word the
            // native side has to send, and an unknown word is ignored.
            case nameof(ZandrelCore.OnFailedRequest):
                core.OnFailedRequest(text);
                break;
            case nameof(ZandrelCore.OnForwardEvent):
                core.OnForwardEvent(text);
                break;
            case nameof(ZandrelCore.OnInstallReferrer):
                core.OnInstallReferrer(text);
                break;
            case nameof(ZandrelCore.OnUserConsentAction):
                core.OnUserConsentAction(text);
                break;
            case nameof(ZandrelCore.OnSetConsentResult):
                core.OnSetConsentResult(text);
                break;
        }
    }
}
