using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Memory outside the managed heap, most of it pixels.</summary>
static unsafe class Heap
{
    const int MmapThreshold = -3, ArenaMax = -8;

    /// <summary>Of bytes. Smaller pieces are soon used again.</summary>
    const int Large = 256 << 10;

    /// <summary>
    /// Has what is let go returned to the system at once. Linux would keep as much as was ever used, once for each thread
    /// that draws pictures; others do so by themselves.
    /// </summary>
    internal static void KeepSmall()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library)
            || !NativeLibrary.TryGetExport(library, "mallopt", out var set)) return;
        var tell = (delegate* unmanaged<int, int, int>)set;
        tell(MmapThreshold, Large);
        tell(ArenaMax, 2);
    }
}
