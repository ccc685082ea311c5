using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quenvar.Desktop;

/// <summary>Copies what was drawn from one framebuffer into another.</summary>
static partial class TextureCopy
{
    public const int Colours = 0x4000, Depth = 0x100;

    const uint ReadFrom = 0x8CA8, DrawInto = 0x8CA9;

    /// <param name="kind">What is copied of it.</param>
    public static void Copy(uint from, uint into, int width, int height, int kind)
    {
        Rlgl.BindFramebuffer(ReadFrom, from);
        Rlgl.BindFramebuffer(DrawInto, into);
        Copy(0, 0, width, height, 0, 0, width, height, kind);
    }

    /// <summary>The library's own binding has lost the parameters.</summary>
    [LibraryImport(Raylib.NativeLibName, EntryPoint = "rlBlitFramebuffer")]
    private static partial void Copy(int fromX, int fromY, int fromWidth, int fromHeight, int toX, int toY, int toWidth, int toHeight, int bits);
}
