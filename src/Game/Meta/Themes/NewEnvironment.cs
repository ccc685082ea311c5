using System.Numerics;
using PlovikStudio.Managers;

namespace _Game.Scripts;

/// <summary>Turns something black when it is shown in the newer surroundings.</summary>
public sealed class EnvColorChanger : Component
{
    /// <summary>It stands in the world and isn't part of the interface.</summary>
    public bool isSprite;

    public MeshView image = null!;
    public UiImage image2 = null!;

    protected override void OnEnable()
    {
        if (!GameManager.configs.newEnvActive) return;
        if (isSprite) image.Tint = Rgba.Black;
        else image2.Color = Rgba.Black;
    }
}

/// <summary>Chooses between older and newer models when it is enabled.</summary>
public sealed class RemoteEnvSetter : Component
{
    public List<MeshView> oldObj = [];
    public List<SceneObject> newObj = [];

    protected override void OnEnable()
    {
        bool isNew = GameManager.configs.newEnvActive;
        foreach (var view in oldObj) view.Enabled = !isNew;
        foreach (var shown in newObj) shown.Active = isNew;
    }
}

/// <summary>Light for the newer surroundings, chosen on its first frame, and the way back.</summary>
public sealed class LightningSettingsConfigurator : Component
{
    static readonly Vector3 NewSun = Light(200, 200, 200), OldSun = Light(242, 245, 207);

    /// <summary>What both presets start from.</summary>
    public Lighting currentLight = Lighting.Day;

    public void Configure() => Lighting.Current = currentLight with
    {
        Sun = NewSun,
        HasFog = false,
        Sky = Light(248, 248, 248),
        Equator = Light(219, 219, 219),
        Ground = Light(72, 72, 72),
    };

    public void ConfigureBack() => Lighting.Current = currentLight with { Sun = OldSun, HasFog = true };

    protected override void OnStart()
    {
        if (GameManager.configs.newEnvActive) Configure();
    }

    static Vector3 Light(float red, float green, float blue) => new Vector3(red, green, blue) / 255;
}
