namespace Quenvar.Desktop;

/// <summary>The depth of the world as the sun sees it. One map keeps what rests; a copy of it takes what moves as well.</summary>
sealed class ShadowMap : IDisposable
{
    const float CeilingHeight = 3, MaxViewDistance = 100, Margin = 2, DepthMargin = 20;

    /// <summary>
    /// How much farther shadows reach than the middle of the picture. A camera near the ground sees the horizon: all that would leave few texels for
    /// what is near.
    /// </summary>
    const float FarScale = 3;

    /// <summary>Number of corners of what the camera sees.</summary>
    const int CornerCount = 8;

    /// <summary>Width of the map for each unit of its height; the shaders know it.</summary>
    const float WidthScale = 0.75f;

    readonly int _width, _height;
    readonly (uint Target, uint Map) _restingMap, _movingMap;
    readonly ShaderProgram _copyingShader = new(Shaders.WholeVertex, Shaders.CopyDepthPixel);
    Vector3 _toSun;

    public ShadowMap(int height)
    {
        _width = (int)(height * WidthScale);
        _height = height;
        _restingMap = Create();
        _movingMap = Create();
    }

    public uint Map { get; private set; }
    public Matrix4x4 WorldToShadow { get; private set; }

    /// <summary>How far from a surface its shadow is looked up, or soft edges would make thin things darken themselves.</summary>
    public float LiftDistance { get; private set; }

    /// <summary>Whether the kept map still holds all that the camera sees.</summary>
    public bool Covers(in Lens lens, Vector3 toSun)
    {
        for (int i = 0; i < CornerCount; i++)
        {
            var point = Vector3.Abs(Vector3.Transform(FindCorner(lens, i), WorldToShadow));
            if (point.X > 1 || point.Y > 1) return false;
        }
        return toSun == _toSun;
    }

    public void BeginResting(in Lens lens, Vector3 toSun)
    {
        _toSun = toSun;
        Fit(lens, toSun);
        Begin(_restingMap);
    }

    public void BeginMoving()
    {
        Begin(_movingMap);
        _copyingShader.Use();
        ShaderProgram.BindTexture(_restingMap.Map);
        _copyingShader.FillTarget(); // a plain copy would make a software renderer wait
    }

    public void Dispose()
    {
        _copyingShader.Dispose();
        foreach (var (target, map) in new[] { _restingMap, _movingMap })
        {
            Rlgl.UnloadFramebuffer(target);
            Rlgl.UnloadTexture(map);
        }
    }

    void Begin((uint Target, uint Map) into)
    {
        Map = into.Map;
        Rlgl.EnableFramebuffer(into.Target);
        Rlgl.Viewport(0, 0, _width, _height);
        Rlgl.ClearScreenBuffers();
    }

    (uint, uint) Create()
    {
        var (target, map) = (Rlgl.LoadFramebuffer(), Rlgl.LoadTextureDepth(_width, _height, false));
        Rlgl.FramebufferAttach(target, map, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        return (target, map);
    }

    /// <summary>
    /// Lays the map over what the lens sees, its long side along that of the picture. There is a margin for the camera to move in, and the map moves
    /// in steps of whole texels so that edges do not jump when the camera has left that.
    /// </summary>
    void Fit(in Lens lens, Vector3 toSun)
    {
        var ahead = Vector3.Normalize(lens.FindPointAtHeight(new(0.5f, 0.75f), 0) - lens.FindPointAtHeight(new(0.5f, 0.25f), 0));
        var (view, min, max) = FindBounds(lens, toSun, ahead);
        if (max.X - min.X > max.Y - min.Y) (view, min, max) = FindBounds(lens, toSun, lens.Right);
        float height = MathF.Ceiling(MathF.Max(max.Y - min.Y, (max.X - min.X) / WidthScale) + Margin * 2);
        float width = height * WidthScale, texel = height / _height;
        float left = Snap((min.X + max.X - width) / 2, texel), bottom = Snap((min.Y + max.Y - height) / 2, texel);
        LiftDistance = texel * 2;
        WorldToShadow = view
            * Matrix4x4.CreateOrthographicOffCenter(left, left + width, bottom, bottom + height, -max.Z - DepthMargin, -min.Z + DepthMargin);
    }

    /// <summary>All that the lens sees, as the sun sees it.</summary>
    static (Matrix4x4 View, Vector3 Min, Vector3 Max) FindBounds(in Lens lens, Vector3 toSun, Vector3 up)
    {
        var view = Matrix4x4.CreateLookAt(toSun, Vector3.Zero, up);
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        for (int i = 0; i < CornerCount; i++)
        {
            var corner = Vector3.Transform(FindCorner(lens, i), view);
            min = Vector3.Min(min, corner);
            max = Vector3.Max(max, corner);
        }
        return (view, min, max);
    }

    /// <summary>The corners of the picture on the floor, and as far up as things reach.</summary>
    static Vector3 FindCorner(in Lens lens, int index)
    {
        int right = index & 1, top = index >> 1 & 1, ceiling = index >> 2;
        float middleDistance = Vector3.Distance(lens.Eye.Position, lens.FindPointAtHeight(new(0.5f), 0, MaxViewDistance / FarScale));
        return lens.FindPointAtHeight(new(right, top), ceiling * CeilingHeight, middleDistance * FarScale);
    }

    static float Snap(float value, float step) => MathF.Floor(value / step) * step;
}
