using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>The calls to the graphics driver that Raylib has no name for. Valid once a window is open.</summary>
static unsafe class Gl
{
    internal const uint TextureArray = 0x8C1A, Rgba = 0x1908, Rgba8 = 0x8058, UnsignedByte = 0x1401, UnsignedInt = 0x1405, Float = 0x1406,
        ArrayBuffer = 0x8892, ElementBuffer = 0x8893, StreamDraw = 0x88E0, StaticDraw = 0x88E4, Triangles = 4,
        MinFilter = 0x2801, MagFilter = 0x2800, WrapS = 0x2802, WrapT = 0x2803, Linear = 0x2601, ClampToEdge = 0x812F,
        Blend = 0x0BE2, One = 1, OneMinusAlpha = 0x0303, DepthTest = 0x0B71, CullFace = 0x0B44, Texture0 = 0x84C0,
        VertexShader = 0x8B31, FragmentShader = 0x8B30, CompileStatus = 0x8B81, LinkStatus = 0x8B82, ColorBit = 0x4000,
        Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, UnsignedShort = 0x1403, ScissorTest = 0x0C11, Nearest = 0x2600, FirstColor = 0x8CE0;

    internal static delegate* unmanaged<int, uint*, void> GenTextures, GenBuffers, GenVertexArrays, GenFramebuffers, DeleteTextures;
    internal static delegate* unmanaged<uint, uint, void> BindTexture, BindBuffer, BlendFunc, BindFramebuffer;
    internal static delegate* unmanaged<uint, uint, int, void> TexParameter;
    internal static delegate* unmanaged<uint, int, int, int, int, int, int, uint, uint, void*, void> TexImage3D;
    internal static delegate* unmanaged<uint, int, int, int, int, int, int, int, uint, uint, void*, void> TexSubImage3D;
    internal static delegate* unmanaged<uint, int, int, int, int, int, int, int, int, void> CopyTexSubImage3D;
    internal static delegate* unmanaged<uint, uint, uint, int, int, void> FramebufferTextureLayer;
    internal static delegate* unmanaged<uint, nint, void*, uint, void> BufferData;
    internal static delegate* unmanaged<uint, void> BindVertexArray, EnableVertexAttribArray, CompileShader, LinkProgram, UseProgram;
    internal static delegate* unmanaged<uint, void> Enable, Disable, ActiveTexture, Clear;
    internal static delegate* unmanaged<uint, int, uint, byte, int, void*, void> VertexAttribPointer;
    internal static delegate* unmanaged<uint, int, uint, void*, void> DrawElements;
    internal static delegate* unmanaged<uint, uint> CreateShader;
    internal static delegate* unmanaged<uint> CreateProgram, GetError;
    internal static delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource;
    internal static delegate* unmanaged<uint, uint, void> AttachShader;
    internal static delegate* unmanaged<uint, uint, int*, void> GetShader, GetProgram;
    internal static delegate* unmanaged<uint, int, int*, byte*, void> GetShaderLog;
    internal static delegate* unmanaged<uint, byte*, int> GetUniformLocation;
    internal static delegate* unmanaged<int, int, byte, float*, void> UniformMatrix3;
    internal static delegate* unmanaged<int, float, float, float, float, void> Uniform4;
    internal static delegate* unmanaged<float, float, float, float, void> ClearColor;
    internal static delegate* unmanaged<int, int, int, int, void> Viewport, Scissor;
    internal static delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> BlitFramebuffer;

    internal static void Load()
    {
        var find = Finder();
        GenTextures = (delegate* unmanaged<int, uint*, void>)find("glGenTextures");
        GenBuffers = (delegate* unmanaged<int, uint*, void>)find("glGenBuffers");
        GenVertexArrays = (delegate* unmanaged<int, uint*, void>)find("glGenVertexArrays");
        GenFramebuffers = (delegate* unmanaged<int, uint*, void>)find("glGenFramebuffers");
        DeleteTextures = (delegate* unmanaged<int, uint*, void>)find("glDeleteTextures");
        BindTexture = (delegate* unmanaged<uint, uint, void>)find("glBindTexture");
        BindBuffer = (delegate* unmanaged<uint, uint, void>)find("glBindBuffer");
        BlendFunc = (delegate* unmanaged<uint, uint, void>)find("glBlendFunc");
        BindFramebuffer = (delegate* unmanaged<uint, uint, void>)find("glBindFramebuffer");
        TexParameter = (delegate* unmanaged<uint, uint, int, void>)find("glTexParameteri");
        TexImage3D = (delegate* unmanaged<uint, int, int, int, int, int, int, uint, uint, void*, void>)find("glTexImage3D");
        TexSubImage3D = (delegate* unmanaged<uint, int, int, int, int, int, int, int, uint, uint, void*, void>)find("glTexSubImage3D");
        CopyTexSubImage3D = (delegate* unmanaged<uint, int, int, int, int, int, int, int, int, void>)find("glCopyTexSubImage3D");
        FramebufferTextureLayer = (delegate* unmanaged<uint, uint, uint, int, int, void>)find("glFramebufferTextureLayer");
        BufferData = (delegate* unmanaged<uint, nint, void*, uint, void>)find("glBufferData");
        BindVertexArray = (delegate* unmanaged<uint, void>)find("glBindVertexArray");
        EnableVertexAttribArray = (delegate* unmanaged<uint, void>)find("glEnableVertexAttribArray");
        UseProgram = (delegate* unmanaged<uint, void>)find("glUseProgram");
        Enable = (delegate* unmanaged<uint, void>)find("glEnable");
        Disable = (delegate* unmanaged<uint, void>)find("glDisable");
        ActiveTexture = (delegate* unmanaged<uint, void>)find("glActiveTexture");
        CompileShader = (delegate* unmanaged<uint, void>)find("glCompileShader");
        LinkProgram = (delegate* unmanaged<uint, void>)find("glLinkProgram");
        Clear = (delegate* unmanaged<uint, void>)find("glClear");
        VertexAttribPointer = (delegate* unmanaged<uint, int, uint, byte, int, void*, void>)find("glVertexAttribPointer");
        DrawElements = (delegate* unmanaged<uint, int, uint, void*, void>)find("glDrawElements");
        CreateShader = (delegate* unmanaged<uint, uint>)find("glCreateShader");
        CreateProgram = (delegate* unmanaged<uint>)find("glCreateProgram");
        GetError = (delegate* unmanaged<uint>)find("glGetError");
        ShaderSource = (delegate* unmanaged<uint, int, byte**, int*, void>)find("glShaderSource");
        AttachShader = (delegate* unmanaged<uint, uint, void>)find("glAttachShader");
        GetShader = (delegate* unmanaged<uint, uint, int*, void>)find("glGetShaderiv");
        GetProgram = (delegate* unmanaged<uint, uint, int*, void>)find("glGetProgramiv");
        GetShaderLog = (delegate* unmanaged<uint, int, int*, byte*, void>)find("glGetShaderInfoLog");
        GetUniformLocation = (delegate* unmanaged<uint, byte*, int>)find("glGetUniformLocation");
        Uniform4 = (delegate* unmanaged<int, float, float, float, float, void>)find("glUniform4f");
        UniformMatrix3 = (delegate* unmanaged<int, int, byte, float*, void>)find("glUniformMatrix3fv");
        ClearColor = (delegate* unmanaged<float, float, float, float, void>)find("glClearColor");
        Viewport = (delegate* unmanaged<int, int, int, int, void>)find("glViewport");
        Scissor = (delegate* unmanaged<int, int, int, int, void>)find("glScissor");
        BlitFramebuffer = (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)find("glBlitFramebuffer");
    }

    internal static int Uniform(uint program, string name)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0')) return GetUniformLocation(program, text);
    }

    internal static uint Program(string vertex, string fragment)
    {
        var program = CreateProgram();
        AttachShader(program, Compile(VertexShader, vertex));
        AttachShader(program, Compile(FragmentShader, fragment));
        LinkProgram(program);
        int linked;
        GetProgram(program, LinkStatus, &linked);
        return linked != 0 ? program : throw new InvalidOperationException("The sprite shader does not link");
    }

    static uint Compile(uint kind, string source)
    {
        var shader = CreateShader(kind);
        fixed (byte* text = Encoding.ASCII.GetBytes(source + '\0'))
        {
            var start = text;
            ShaderSource(shader, 1, &start, null);
        }
        CompileShader(shader);
        int compiled;
        GetShader(shader, CompileStatus, &compiled);
        if (compiled != 0) return shader;
        var log = stackalloc byte[1024];
        GetShaderLog(shader, 1024, null, log);
        throw new InvalidOperationException($"The sprite shader does not compile: {Marshal.PtrToStringAnsi((nint)log)}");
    }

    /// <summary>Each system has its own way to ask the driver for a function.</summary>
    static Func<string, nint> Finder()
    {
        if (OperatingSystem.IsMacOS())
        {
            var framework = NativeLibrary.Load("/System/Library/Frameworks/OpenGL.framework/OpenGL");
            return name => NativeLibrary.GetExport(framework, name);
        }
        var windows = OperatingSystem.IsWindows();
        var library = NativeLibrary.Load(windows ? "opengl32.dll" : "libGL.so.1");
        var ask = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(library, windows ? "wglGetProcAddress" : "glXGetProcAddressARB");
        return name =>
        {
            // Windows knows the oldest functions only by the library.
            if (windows && NativeLibrary.TryGetExport(library, name, out var old)) return old;
            fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0'))
                return ask(text) is var found and not 0
                    ? found
                    : throw new InvalidOperationException($"The graphics driver has no {name}; OpenGL 3.3 is needed");
        };
    }
}
