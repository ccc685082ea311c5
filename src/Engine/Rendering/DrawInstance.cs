using System.Runtime.InteropServices;

namespace Quenvar.Engine;

/// <summary>
/// What the graphics card reads for each thing it repeats. For models: the place, as a matrix without its constant column, and the colours
/// of four materials, the first one's opacity and the second one's opacity as a glow. Flat things use the numbers as their shader says.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public record struct DrawInstance(Vector4 A, Vector4 B, Vector4 C, Rgba Main, Rgba Trim, Rgba Extra, Rgba Skin)
{
    public static DrawInstance At(in Matrix4x4 m) =>
        new(new(m.M11, m.M21, m.M31, m.M41), new(m.M12, m.M22, m.M32, m.M42), new(m.M13, m.M23, m.M33, m.M43),
            Rgba.White, Rgba.White.WithOpacity(0), Rgba.White, Rgba.White);
}
