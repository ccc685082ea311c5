using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>Names this installation. Lies beside the preferences, so erasing saves keeps it.</summary>
public static class InstallId
{
    const string Key = "install_id";

    public static string Value
    {
        get
        {
            if (!Ulid.TryParse(Preferences.GetText(Key), out var id))
            {
                id = Ulid.NewUlid();
                Preferences.SetText(Key, id.ToString());
                Preferences.Flush();
            }
            return id.ToString();
        }
    }
}
