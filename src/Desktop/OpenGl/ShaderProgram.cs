/*
 * Compiles and links a shader pair from embedded sources, with each switch turned into a define,
 * and throws a StartupException with the driver's log if either step fails. The Set methods write
 * to whichever program is current, so Use must come before them.
 */
using Silk.NET.OpenGL;

namespace GaleFront.Desktop.OpenGl;

/// <summary>A vertex and a fragment shader from the embedded sources, compiled with a set of switches.</summary>
internal sealed unsafe class ShaderProgram
{
    public const int PictureUnit = 0, ShadowMapUnit = 1;

    private readonly GL gl;
    private readonly uint handle;
    /// <summary>
    /// Saves asking the driver again. A name the linked program doesn't use is kept as -1, which
    /// OpenGL ignores when it is set.
    /// </summary>
    private readonly Dictionary<string, int> locations = [];

    public ShaderProgram(GL gl, string name, params IEnumerable<string> switches)
    {
        this.gl = gl;
        handle = gl.CreateProgram();
        // The version must come before the defines and the source, so the embedded files can't
        // bring a version line of their own.
        var header = "#version 330 core\n" + string.Concat(switches.Select(option => $"#define {option}\n"));
        Attach(ShaderType.VertexShader, header, $"{name}.vert");
        Attach(ShaderType.FragmentShader, header, $"{name}.frag");
        gl.LinkProgram(handle);
        if (gl.GetProgram(handle, ProgramPropertyARB.LinkStatus) == 0)
        {
            throw new StartupException($"The graphics driver cannot link the {name} shader: {gl.GetProgramInfoLog(handle)}");
        }

        // The texture units never change, so they are set once here, which needs the program to be
        // current.
        Use();
        gl.Uniform1(Locate("picture"), PictureUnit);
        gl.Uniform1(Locate("shadowMap"), ShadowMapUnit);
    }

    public void Use() => gl.UseProgram(handle);

    public void Set(string name, Vector4 value) => gl.Uniform4(Locate(name), value.X, value.Y, value.Z, value.W);

    public void Set(string name, Color value) => Set(name, value.ToVector4());

    /// <summary>
    /// Sent without transposing: the rows of a row-vector matrix are read as columns, which suits
    /// shaders that multiply matrix by vector.
    /// </summary>
    public void Set(string name, Matrix4x4 value) => gl.UniformMatrix4(Locate(name), 1, false, (float*)&value);

    private int Locate(string name) =>
        locations.TryGetValue(name, out var location) ? location : locations[name] = gl.GetUniformLocation(handle, name);

    private void Attach(ShaderType type, string header, string file)
    {
        using var source = new StreamReader(typeof(ShaderProgram).Assembly.GetManifestResourceStream(file)!);
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, header + source.ReadToEnd());
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
        {
            throw new StartupException($"The graphics driver cannot compile {file}: {gl.GetShaderInfoLog(shader)}");
        }

        gl.AttachShader(handle, shader);
        // Only marks the shader for deletion. It lives on while it is attached to the program.
        gl.DeleteShader(shader);
    }
}
