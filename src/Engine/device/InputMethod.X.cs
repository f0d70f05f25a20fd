using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// On an X display. GLFW asks the input method for finished letters only, so while somebody writes this asks in its place, by the
/// same connection.
/// </summary>
static unsafe partial class InputMethod
{
    /// <summary>Only real input methods offer this; what merely puts accents on letters does not.</summary>
    const nint GrowsInText = 0x402;
    const int KeyPress = 2, SizeOfEvent = 48, MostBytes = 256;

    static nint _display, _method, _context;
    static bool _isWriting;

    /// <summary>Stands in the text already, and may still be said to be finished by the key that ended it.</summary>
    static string _kept = "";

    /// <summary>Begins with a window that has just opened.</summary>
    internal static void Listen()
    {
        (_method, _context, _isWriting, Growing) = (0, 0, false, "");
        if (OperatingSystem.IsLinux() && (_display = glXGetCurrentDisplay()) != 0) _method = XOpenIM(_display, 0, 0, 0);
    }

    /// <summary>The letters that are finished.</summary>
    internal static string Read()
    {
        var wasWriting = _isWriting;
        _isWriting = Loop.HasFocus && TextInput.IsAnyEditing;
        if (_method != 0 && _isWriting && !wasWriting)
        {
            if (_context == 0) _context = MakeContext();
            // GLFW takes it whenever the window comes to the front.
            if (_context != 0) XSetICFocus(_context);
        }
        return _context != 0 ? TakeFinished() : "";
    }

    static nint MakeContext()
    {
        XGetInputFocus(_display, out var window, out _);
        Callback start = new(&Start), done = new(&Done), draw = new(&Draw);
        var calls = XVaCreateNestedList(0, Name("preeditStartCallback\0"u8), &start, Name("preeditDoneCallback\0"u8), &done,
            Name("preeditDrawCallback\0"u8), &draw, Name("preeditCaretCallback\0"u8), &done, 0);
        var context = XCreateIC(_method, Name("inputStyle\0"u8), GrowsInText, Name("clientWindow\0"u8), window, Name("preeditAttributes\0"u8), calls, 0);
        XFree(calls);
        return context;
    }

    /// <summary>For lists that keep it. A constant stays where it is.</summary>
    static nint Name(ReadOnlySpan<byte> constant) => (nint)Unsafe.AsPointer(ref MemoryMarshal.GetReference(constant));

    /// <summary>They wait behind a key that nobody has pressed, the last ones first.</summary>
    static string TakeFinished()
    {
        var all = "";
        int* key = stackalloc int[SizeOfEvent];
        new Span<int>(key, SizeOfEvent).Clear();
        key[0] = KeyPress;
        var letters = stackalloc byte[MostBytes];
        while (Xutf8LookupString(_context, key, letters, MostBytes, out _, out _) is > 0 and var length)
            all = Marshal.PtrToStringUTF8((nint)letters, length) + all;
        if (all == "") return "";
        if (all.StartsWith(_kept, StringComparison.Ordinal)) all = all[_kept.Length..];
        _kept = "";
        return all;
    }

    static void FinishOnX()
    {
        _kept = Growing;
        XFree(Xutf8ResetIC(_context));
        TakeFinished();
    }

    // --- What the input method calls

    /// <summary>Any length will do.</summary>
    [UnmanagedCallersOnly]
    static int Start(nint context, nint data, nint none) => -1;

    [UnmanagedCallersOnly]
    static int Done(nint context, nint data, nint none) => 0;

    [UnmanagedCallersOnly]
    static int Draw(nint context, nint data, nint what)
    {
        var change = (Change*)what;
        var from = Math.Clamp(change->From, 0, Growing.Length);
        var letters = change->Letters == null ? "" : Marshal.PtrToStringUTF8(change->Letters->Text) ?? "";
        Growing = Growing[..from] + letters + Growing[Math.Clamp(from + change->Length, from, Growing.Length)..];
        if (Growing != "") _kept = "";
        return 0;
    }

    readonly struct Callback(delegate* unmanaged<nint, nint, nint, int> call)
    {
        readonly nint _data = 0;
        readonly delegate* unmanaged<nint, nint, nint, int> _call = call;
    }

    struct Change
    {
        public int Caret, From, Length;
        public Letters* Letters;
    }

    struct Letters
    {
        public ushort Length;
        public nint Looks;
        public int IsWide;
        public nint Text;
    }

    [DllImport("libGL.so.1")] static extern nint glXGetCurrentDisplay();
    [DllImport("libX11.so.6")] static extern nint XOpenIM(nint display, nint resources, nint name, nint kind);
    [DllImport("libX11.so.6")] static extern nint XVaCreateNestedList(int none, nint a, Callback* start, nint b, Callback* done, nint c,
        Callback* draw, nint d, Callback* caret, nint end);
    [DllImport("libX11.so.6")] static extern nint XCreateIC(nint method, nint a, nint style, nint b, nint window, nint c, nint calls, nint end);
    [DllImport("libX11.so.6")] static extern void XSetICFocus(nint context);
    [DllImport("libX11.so.6")] static extern int XGetInputFocus(nint display, out nint window, out int after);
    [DllImport("libX11.so.6")] static extern int Xutf8LookupString(nint context, int* key, byte* letters, int most, out nint sign, out int status);
    [DllImport("libX11.so.6")] static extern nint Xutf8ResetIC(nint context);
    [DllImport("libX11.so.6")] static extern int XFree(nint data);
}
