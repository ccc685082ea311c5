using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>Copies colours from one target of drawing into another, on the graphics card.</summary>
static partial class RenderTargetCopier
{
    const int ColourBits = 0x4000;
    const uint ReadTarget = 0x8CA8, DrawTarget = 0x8CA9;

    /// <summary>Copies a rectangle from the lower left corner of a target to the lower edge of another one.</summary>
    public static void Copy(uint from, uint into, int width, int height, int x = 0)
    {
        Rlgl.BindFramebuffer(ReadTarget, from);
        Rlgl.BindFramebuffer(DrawTarget, into);
        Copy(0, 0, width, height, x, 0, x + width, height, ColourBits);
    }

    /// <summary>Copies and scales a rectangle. It is called directly, as the library's own binding has lost the parameters.</summary>
    [LibraryImport(Raylib.NativeLibName, EntryPoint = "rlBlitFramebuffer")]
    private static partial void Copy(int fromLeft, int fromLow, int fromRight, int fromHigh, int left, int low, int right, int high, int bits);
}
