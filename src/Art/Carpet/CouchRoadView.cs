namespace Quenvar.Art.Carpet;

/// <summary>The moving road for couches, along x. Its owner says how far it has run.</summary>
public sealed class CouchRoadView : Component
{
    /// <summary>Height at which couches stand on the road.</summary>
    public const float TopHeight = 0.26f;

    public const float Depth = 1.7f;

    const float SlatGap = 0.45f;

    SceneObject _slats = null!;

    /// <summary>How far the road has run: from 0 to 1 it goes on by one slat and a stripe, to the right; then it looks as before.</summary>
    public float PatternShare
    {
        get;
        set
        {
            field = value;
            _slats.LocalPosition = new((value - MathF.Floor(value) - 0.5f) * SlatGap * 2, 0, 0);
        }
    }

    public static CouchRoadView Build(SceneObject host, float length) => host.Add<CouchRoadView>(road =>
    {
        host.Put(MakeFrame(length), name: "Road");
        road._slats = host.Put(MakeSlats(length), name: "Slats");
    });

    static MeshData MakeSlats(float length) => Shape.Model(slats =>
    {
        int count = (int)(length / SlatGap / 2) * 2 - 2;
        for (int i = 0; i < count; i++)
            slats.Paint(i % 2 == 0 ? 0xDCE3F5u : 0xC3CCE6u, 0.4f)
                .At((i - (count - 1) / 2f) * SlatGap, TopHeight, 0).Tile(SlatGap - 0.05f, Depth - 0.16f, 0.03f);
    }, stands: false);

    static MeshData MakeFrame(float length) => Shape.Model(frame =>
    {
        frame.Paint(0x4B5484).At(0, TopHeight / 2 - 0.02f, 0).Box(length, TopHeight - 0.04f, Depth, 0.04f, 1);
        int stripes = (int)(length / 0.9f);
        foreach (int side in Sides.Both)
        {
            frame.Paint(Palette.Yellow).At(0, TopHeight / 2 + 0.03f, side * Depth / 2).Box(length, TopHeight + 0.06f, 0.2f, 0.08f, 2)
                .Paint(Palette.Navy);
            for (int i = 0; i < stripes; i++)
                frame.At((i - (stripes - 1) / 2f) * length / stripes, TopHeight / 2 + 0.035f, side * Depth / 2)
                    .Box(0.3f, TopHeight + 0.07f, 0.22f, 0.08f, 1);
        }
    });
}
