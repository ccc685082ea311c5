using System.Runtime.InteropServices;

namespace Quenvar.Desktop;

/// <summary>macOS counts events, and tells no more about them without asking the user for leave.</summary>
sealed partial class MacMouse : SystemMouse
{
    const int SessionSource = 0, LeftPressEvent = 1;

    uint _countedPresses = CountEvents(SessionSource, LeftPressEvent);

    protected override void Hear()
    {
        uint pressCount = CountEvents(SessionSource, LeftPressEvent);
        Presses += (int)(pressCount - _countedPresses);
        _countedPresses = pressCount;
    }

    [LibraryImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics", EntryPoint = "CGEventSourceCounterForEventType")]
    private static partial uint CountEvents(int source, uint type);
}
