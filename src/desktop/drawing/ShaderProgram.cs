using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>
/// A program of the graphics card. Inputs are numbered in the order of their names here, pictures take the texture units in
/// the order of theirs, and the block "View" is common to all programs.
/// </summary>
internal sealed class ShaderProgram
{
    public const uint ViewBlock = 0;

    private readonly GraphicsDevice device;
    private readonly uint program;

    /// <param name="defines">Words that switch parts of the source on.</param>
    public ShaderProgram(
        GraphicsDevice device, string source, string defines, ReadOnlySpan<string> inputs, ReadOnlySpan<string> pictures)
    {
        this.device = device;
        var gl = device.GL;
        string head = "#version 330 core\n";
        foreach (string word in defines.Split(' ', StringSplitOptions.RemoveEmptyEntries)) head += $"#define {word} 1\n";
        uint vertex = Compile(ShaderType.VertexShader, head + "#define VERTEX 1\n" + source);
        uint fragment = Compile(ShaderType.FragmentShader, head + source);
        program = gl.CreateProgram();
        gl.AttachShader(program, vertex);
        gl.AttachShader(program, fragment);
        for (int i = 0; i < inputs.Length; i++) gl.BindAttribLocation(program, (uint)i, inputs[i]);
        gl.LinkProgram(program);
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        gl.GetProgram(program, ProgramPropertyARB.LinkStatus, out int linked);
        if (linked == 0) throw new InvalidOperationException($"A shader doesn't link: {gl.GetProgramInfoLog(program)}");
        uint block = gl.GetUniformBlockIndex(program, "View");
        if (block != uint.MaxValue) gl.UniformBlockBinding(program, block, ViewBlock);
        Use();
        for (int i = 0; i < pictures.Length; i++) gl.Uniform1(Find(pictures[i]), i);
    }

    /// <summary>The place of a setting; where the program has no use for it -1, which OpenGL passes over.</summary>
    public int Find(string uniform) => device.GL.GetUniformLocation(program, uniform);

    public void Use() => device.UseProgram(program);

    public void Delete() => device.GL.DeleteProgram(program);

    private uint Compile(ShaderType type, string text)
    {
        var gl = device.GL;
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, text);
        gl.CompileShader(shader);
        gl.GetShader(shader, ShaderParameterName.CompileStatus, out int compiled);
        if (compiled == 0) throw new InvalidOperationException($"{type} doesn't compile: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }
}
