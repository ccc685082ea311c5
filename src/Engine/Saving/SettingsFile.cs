using System.Text.Json;

namespace Quenvar.Engine;

/// <summary>A file beside the preferences that people edit and the program reads once.</summary>
public static class SettingsFile
{
    /// <summary>
    /// Reads the file; unknown keys are ignored, missing ones have their defaults. Without a file writes one that shows every key.
    /// One that can't be understood stays as it is for its owner to correct, and everything has its default meanwhile.
    /// </summary>
    /// <param name="defaults">What a new file shows, and what counts where there is none that can be understood.</param>
    /// <param name="mistake">Why the file can't be understood; empty if it can.</param>
    public static T ReadOrCreate<T>(string name, T defaults, out string mistake)
        where T : class
    {
        mistake = "";
        string path = Path.Combine(Folders.Data, name);
        try
        {
            if (AtomicFiles.Read(path) is { } text)
                return JsonSerializer.Deserialize<T>(text, SaveJson.EditableOptions) ?? throw new JsonException("It is empty.");
        }
        catch (Exception failure) when (failure is JsonException or SaveException)
        {
            mistake = failure.Message;
            Log.Warning($"{path} can't be understood, so all settings have their defaults. {mistake}");
            return defaults;
        }
        try
        {
            AtomicFiles.Write(path, JsonSerializer.SerializeToUtf8Bytes(defaults, SaveJson.EditableOptions));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be written: {failure.Message}");
        }
        return defaults;
    }
}
