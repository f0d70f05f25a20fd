namespace Engine;

/// <summary>The program that colours all sprites. What few of them need costs time on every pixel, so it is left out where nobody does.</summary>
sealed unsafe class SpriteShader
{
    const string VertexSource = """
        #version 330
        layout(location = 0) in vec3 place;
        layout(location = 1) in vec2 part;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec4 look;
        uniform vec4 size;
        out vec2 pixel;
        out vec4 tint;
        flat out vec3 effects;
        void main()
        {
            gl_Position = vec4(place.xy * 2.0 / size.xy - place.z, 0.0, place.z);
            gl_Position.y *= size.z;
            pixel = part;
            tint = vec4(color.rgb * color.a, color.a);
            effects = vec3(look.x * 255.0, look.yz);
        }
        """;

    const string FragmentSource = """
        in vec2 pixel;
        in vec4 tint;
        flat in vec3 effects;
        uniform sampler2DArray pages;
        uniform mat3 toMask;
        uniform vec4 mask;
        uniform vec4 maskContent;
        uniform vec4 maskPage;
        out vec4 result;
        void main()
        {
            vec4 c = texture(pages, vec3(pixel, effects.x));
        #ifdef COLORED
            c.rgb = mix(vec3(dot(c.rgb, vec3(0.299, 0.587, 0.114))), c.rgb, effects.y);
            c.rgb = mix(c.rgb, vec3(c.a), effects.z);
        #endif
            result = c * tint;
        #ifdef MASKED
            vec3 at = toMask * vec3(gl_FragCoord.xy, 1.0);
            vec2 uv = at.xy / at.z;
            float inside = all(greaterThanEqual(uv, maskContent.xy)) && all(lessThanEqual(uv, maskContent.zw)) ? 1.0 : 0.0;
            result *= inside * textureLod(pages, vec3(mask.xy + uv * mask.zw, maskPage.x), 0.0).a;
        #endif
        }
        """;

    readonly uint _program;
    readonly int _size, _toMask, _mask, _maskContent, _maskPage;

    /// <param name="needs">COLORED for grey or flat pictures, MASKED for those within a mask.</param>
    internal SpriteShader(params string[] needs)
    {
        _program = Gl.Program(VertexSource, "#version 330\n" + string.Concat(needs.Select(need => $"#define {need}\n")) + FragmentSource);
        (_size, _toMask, _mask) = (Gl.Uniform(_program, "size"), Gl.Uniform(_program, "toMask"), Gl.Uniform(_program, "mask"));
        (_maskContent, _maskPage) = (Gl.Uniform(_program, "maskContent"), Gl.Uniform(_program, "maskPage"));
    }

    /// <param name="turned">Draws upside down, as pictures lie in the atlas.</param>
    internal void Use(Vector2 size, bool turned)
    {
        Gl.UseProgram(_program);
        Gl.Uniform4f(_size, size.X, size.Y, turned ? -1 : 1, 0);
    }

    /// <param name="shape">The mask's pixels, which have their place in the atlas.</param>
    /// <param name="scale">Real pixels for each pixel of the screen.</param>
    internal void Use(Vector2 size, bool turned, Stencil mask, Region shape, float scale)
    {
        Use(size, turned);
        const float page = Atlas.PageSide;
        var m = mask.FromScreen;
        Vector3 x = new Vector3(m.M11, m.M12, m.M13) / scale, y = new Vector3(m.M21, m.M22, m.M23) / scale, start = new(m.M31, m.M32, m.M33);
        if (turned) (y, start) = (-y, start + y * size.Y * scale);
        var columns = stackalloc float[] { x.X, x.Y, x.Z, y.X, y.Y, y.Z, start.X, start.Y, start.Z };
        Gl.UniformMatrix3fv(_toMask, 1, 0, columns);
        Gl.Uniform4f(_mask, shape.X / page, shape.Y / page, shape.Width / page, shape.Height / page);
        var content = mask.Texture.Content;
        Gl.Uniform4f(_maskContent, content.Min.X, 1 - content.Max.Y, content.Max.X, 1 - content.Min.Y);
        Gl.Uniform4f(_maskPage, shape.Page, 0, 0, 0);
    }
}
