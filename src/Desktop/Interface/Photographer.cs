/*
 * Draws models with a shader into an offscreen square and turns the result into a PictureCell.
 * Photograph works out the view, FindFrame measures the models along it, and Draw sends each one
 * to the graphics card. That half runs on the calling thread, which must own the graphics context;
 * Shrink and the silhouette follow in a task, on copied pixels. So the one render texture can be
 * used again as soon as Photograph returns.
 */
using System.Runtime.InteropServices;
using static Raylib_cs.Raylib;

namespace Quenvar.Desktop;

/// <summary>Takes pictures of models for the interface, whenever one is shown for the first time.</summary>
sealed unsafe class Photographer
{
    const int DetailScale = 2, ShotSide = PictureCell.Side * DetailScale;

    /// <summary>
    /// A projection without perspective: frame.xy is the middle and frame.z the half width, so the
    /// frame's edges land on -1 and 1. Depth falls towards the eye, and a point is cut off only
    /// beyond eight half widths from the origin along the view.
    /// </summary>
    const string Vertex = """
        layout(location = 0) in vec3 position; layout(location = 1) in vec3 direction; layout(location = 2) in vec4 colour;
        uniform vec3 right; uniform vec3 up; uniform vec3 toEye; uniform vec3 frame;
        out vec3 normal; out vec4 paint; out float height;
        void main() {
            normal = direction; paint = colour;
            vec2 seen = (vec2(dot(position, right), dot(position, up)) - frame.xy) / frame.z;
            gl_Position = vec4(seen, -dot(position, toEye) / (frame.z * 8.0), 1); height = seen.y;
        }
        """;

    /// <summary>
    /// Light is reckoned on linear colours, hence the power of 2.2 before and its inverse after.
    /// The last step multiplies by alpha, which the blend mode in Photograph and the averaging in
    /// Shrink rely on.
    /// </summary>
    const string Pixel = """
        in vec3 normal; in vec4 paint; in float height; out vec4 pixel;
        uniform vec3 toEye; uniform vec3 sun;
        void main() {
            vec3 n = normalize(normal), base = pow(paint.rgb, vec3(2.2));
            float facing = dot(n, sun) * 0.5 + 0.5, rim = pow(1.0 - max(dot(n, toEye), 0.0), 3.0);
            vec3 shade = mix(vec3(0.34, 0.30, 0.52), vec3(1.22, 1.18, 1.08), smoothstep(0.15, 0.95, facing));
            float gloss = smoothstep(0.90, 0.99, dot(n, normalize(toEye + sun)));
            vec3 light = base * shade * (0.94 + 0.10 * height) + rim * base * 0.5 + gloss * 0.16;
            pixel = vec4(pow(clamp(light, 0.0, 1.0), vec3(1 / 2.2)), 1) * paint.a;
        }
        """;

    readonly ShaderProgram _shader = new(Vertex, Pixel);
    readonly RenderTexture2D _shot = LoadRenderTexture(ShotSide, ShotSide);

    /// <summary>Takes the picture now; shrinking it and measuring its silhouette goes on beside.</summary>
    public Task<PictureCell> Photograph(PhotographSource source, MeshData[] models)
    {
        // Without yaw and pitch the eye is at +Z, right is +X and up is +Y; a positive pitch
        // raises the eye. It must not be straight overhead, where the cross product with UnitY has
        // no direction.
        var toEye = Vector3.Transform(Vector3.UnitZ, Matrix4x4.CreateFromYawPitchRoll(source.YawRadians, -source.PitchRadians, 0));
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, toEye));
        var up = Vector3.Cross(toEye, right);
        BeginTextureMode(_shot);
        Rlgl.EnableDepthMask(); // whoever drew last may have left it off, and then nothing is cleared
        ClearBackground(Color.Blank);
        Rlgl.EnableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        _shader.Use();
        _shader.Set("right", right);
        _shader.Set("up", up);
        _shader.Set("toEye", toEye);
        // Made from the view's own directions, so light falls from the upper left at whatever yaw.
        _shader.Set("sun", Vector3.Normalize(up * 0.9f - right * 0.5f + toEye * 0.7f));
        _shader.Set("frame", FindFrame(models, right, up));
        foreach (var model in models) Draw(model);
        Rlgl.DisableShader();
        Rlgl.DisableDepthTest();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        EndTextureMode();
        var texture = _shot.Texture;
        var pixels = (nint)Rlgl.ReadTexturePixels(texture.Id, ShotSide, ShotSide, texture.Format);
        // The task owns the copied pixels from here on; Shrink frees them.
        return Task.Run(() => PictureCell.Of(Shrink((byte*)pixels)));
    }

    /// <summary>Middle and half width of a square that shows the models with the margin that every cell has.</summary>
    static Vector3 FindFrame(MeshData[] models, Vector3 right, Vector3 up)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var model in models)
            foreach (int index in model.Indices)
            {
                var place = model.Corners[index].Position;
                var seen = new Vector2(Vector3.Dot(place, right), Vector3.Dot(place, up));
                low = Vector2.Min(low, seen);
                high = Vector2.Max(high, seen);
            }
        // The longer side decides. Models 3 wide and 2 high would, at a FillShare of 0.75, get a
        // half width of 3 / 2 / 0.75 = 2 and so reach from -0.75 to 0.75. Without any corners the
        // numbers mean nothing, but then nothing is drawn and the picture stays blank.
        return new((low + high) / 2, MathF.Max(high.X - low.X, high.Y - low.Y) / 2 / Pictures.FillShare);
    }

    static void Draw(MeshData model)
    {
        // Corners are repeated for each index, so that the draw call needs no index buffer.
        var corners = Array.ConvertAll(model.Indices, index => model.Corners[index]);
        if (corners.Length == 0) return;
        uint vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(vertexArray);
        uint buffer;
        fixed (MeshCorner* data = corners) buffer = Rlgl.LoadVertexBuffer(data, corners.Length * sizeof(MeshCorner), false);
        // The numbers must match the locations in the vertex shader. Attributes refer to the
        // buffer bound last, so they are set after it is loaded.
        SetAttribute(0, 3, Rlgl.FLOAT, isNormalised: false, nameof(MeshCorner.Position));
        SetAttribute(1, 3, Rlgl.FLOAT, isNormalised: false, nameof(MeshCorner.Normal));
        SetAttribute(2, 4, Rlgl.UNSIGNED_BYTE, isNormalised: true, nameof(MeshCorner.Colour));
        Rlgl.DrawVertexArray(0, corners.Length);
        Rlgl.DisableVertexArray();
        Rlgl.UnloadVertexArray(vertexArray);
        Rlgl.UnloadVertexBuffer(buffer);
    }

    static void SetAttribute(uint index, int numbers, int type, bool isNormalised, string member)
    {
        // Finds the backing field by name, so these members must remain auto properties; otherwise
        // OffsetOf throws.
        int offset = (int)Marshal.OffsetOf<MeshCorner>($"<{member}>k__BackingField");
        Rlgl.SetVertexAttribute(index, numbers, type, isNormalised, sizeof(MeshCorner), offset);
        Rlgl.EnableVertexAttribute(index);
    }

    /// <summary>Brings a shot to the size of a cell and frees it; drawn textures start with their lowest row.</summary>
    static byte[] Shrink(byte* pixels)
    {
        var colours = new byte[PictureCell.ColourBytes];
        for (int i = 0; i < colours.Length; i++)
        {
            int pixel = i / 4, channel = i % 4, sum = 0;
            // Pixel 0 takes the shot's last two rows, which turns the picture upright. Each
            // channel is the mean of four samples, at most 4 * 255 / 4 = 255; as colours carry
            // their alpha already, clear pixels don't tint the edges.
            int left = pixel % PictureCell.Side * DetailScale, top = ShotSide - 1 - pixel / PictureCell.Side * DetailScale;
            for (int y = top; y > top - DetailScale; y--)
                for (int x = left; x < left + DetailScale; x++) sum += pixels[(y * ShotSide + x) * 4 + channel];
            colours[i] = (byte)(sum / (DetailScale * DetailScale));
        }
        MemFree(pixels);
        return colours;
    }
}
