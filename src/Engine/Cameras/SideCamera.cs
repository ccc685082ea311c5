namespace Quenvar.Engine;

/// <summary>
/// A second camera whose view the interface shows as a picture: somebody who turns in a window. It looks from where its object stands, in
/// full light and before nothing. Keep what it looks at away from the game's places, or both cameras see both.
/// </summary>
public sealed class SideCamera : Component
{
    static readonly List<SideCamera> Working = [];

    /// <summary>From the bottom to the top of the picture, in degrees.</summary>
    public float FieldOfView = 30;

    /// <summary>In pixels, before the picture is first asked for. Twice as many as it takes on the screen make smooth edges.</summary>
    public (int Width, int Height) Size = (512, 512);

    Picture? _picture;

    static SideCamera() => Statics.OnReset(Working.Clear);

    /// <summary>All that are on. The window draws their pictures before each frame.</summary>
    public static IReadOnlyList<SideCamera> All => Working;

    public Picture Picture => _picture ??= new("side camera") { Source = new LiveSource(Size.Width, Size.Height) { IsUpsideDown = true } };

    public LiveSource Source => (LiveSource)Picture.Source!;

    public Lens Lens => new ViewPoint(Object.Position, Object.Rotation, FieldOfView).Through(Size.Width / (float)Size.Height);

    protected override void OnEnable() => Working.Add(this);

    protected override void OnDisable() => Working.Remove(this);
}
