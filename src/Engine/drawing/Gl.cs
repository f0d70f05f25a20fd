using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;
using static SDL.SDL3;

namespace Engine;

/// <summary>The graphics driver's functions, by the names that OpenGL gives them after its own "gl". Valid once a window is open.</summary>
static unsafe class Gl
{
    internal const uint TextureArray = 0x8C1A, Rgba = 0x1908, Rgba8 = 0x8058, UnsignedByte = 0x1401, UnsignedInt = 0x1405, Float = 0x1406,
        ArrayBuffer = 0x8892, ElementBuffer = 0x8893, StreamDraw = 0x88E0, StaticDraw = 0x88E4, Triangles = 4,
        MinFilter = 0x2801, MagFilter = 0x2800, WrapS = 0x2802, WrapT = 0x2803, Linear = 0x2601, ClampToEdge = 0x812F,
        Blend = 0x0BE2, One = 1, OneMinusAlpha = 0x0303, DepthTest = 0x0B71, CullFace = 0x0B44, Texture0 = 0x84C0,
        VertexShader = 0x8B31, FragmentShader = 0x8B30, CompileStatus = 0x8B81, LinkStatus = 0x8B82, ColorBit = 0x4000,
        Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, UnsignedShort = 0x1403, ScissorTest = 0x0C11, Nearest = 0x2600, FirstColor = 0x8CE0,
        Renderbuffer = 0x8D41;

#pragma warning disable CS0649
    internal static delegate* unmanaged<int, uint*, void> GenTextures, GenBuffers, GenVertexArrays, GenFramebuffers, GenRenderbuffers,
        DeleteTextures, DeleteFramebuffers, DeleteRenderbuffers;
    internal static delegate* unmanaged<uint, uint, void> BindTexture, BindBuffer, BindFramebuffer, BindRenderbuffer, BlendFunc, AttachShader;
    internal static delegate* unmanaged<uint, uint, int, void> TexParameteri;
    internal static delegate* unmanaged<uint, int, int, int, int, int, int, uint, uint, void*, void> TexImage3D;
    internal static delegate* unmanaged<uint, int, int, int, int, int, int, int, uint, uint, void*, void> TexSubImage3D;
    internal static delegate* unmanaged<uint, int, int, int, int, int, int, int, int, void> CopyTexSubImage3D;
    internal static delegate* unmanaged<uint, uint, uint, int, int, void> FramebufferTextureLayer;
    internal static delegate* unmanaged<uint, uint, uint, uint, void> FramebufferRenderbuffer;
    internal static delegate* unmanaged<uint, uint, int, int, void> RenderbufferStorage;
    internal static delegate* unmanaged<uint, nint, void*, uint, void> BufferData;
    internal static delegate* unmanaged<uint, void> BindVertexArray, EnableVertexAttribArray, CompileShader, LinkProgram, UseProgram, Enable, Disable,
        ActiveTexture, Clear;
    internal static delegate* unmanaged<uint, int, uint, byte, int, void*, void> VertexAttribPointer;
    internal static delegate* unmanaged<uint, int, uint, void*, void> DrawElements;
    internal static delegate* unmanaged<uint, uint> CreateShader;
    internal static delegate* unmanaged<uint> CreateProgram;
    internal static delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource;
    internal static delegate* unmanaged<uint, uint, int*, void> GetShaderiv, GetProgramiv;
    internal static delegate* unmanaged<uint, int, int*, byte*, void> GetShaderInfoLog;
    internal static delegate* unmanaged<uint, byte*, int> GetUniformLocation;
    internal static delegate* unmanaged<int, int, byte, float*, void> UniformMatrix3fv;
    internal static delegate* unmanaged<int, float, float, float, float, void> Uniform4f;
    internal static delegate* unmanaged<float, float, float, float, void> ClearColor;
    internal static delegate* unmanaged<int, int, int, int, void> Viewport, Scissor;
    internal static delegate* unmanaged<int, int, int, int, uint, uint, void*, void> ReadPixels;
    internal static delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> BlitFramebuffer;
#pragma warning restore CS0649

    /// <summary>Finds them all.</summary>
    internal static void Load()
    {
        foreach (var function in typeof(Gl).GetFields(BindingFlags.Static | BindingFlags.NonPublic).Where(field => field.FieldType.IsFunctionPointer))
            function.SetValue(null, SDL_GL_GetProcAddress("gl" + function.Name));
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
        GetProgramiv(program, LinkStatus, &linked);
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
        GetShaderiv(shader, CompileStatus, &compiled);
        if (compiled != 0) return shader;
        var log = stackalloc byte[1024];
        GetShaderInfoLog(shader, 1024, null, log);
        throw new InvalidOperationException($"The sprite shader does not compile: {Marshal.PtrToStringAnsi((nint)log)}");
    }
}
