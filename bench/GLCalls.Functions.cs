using System.Runtime.InteropServices;

namespace Quorel.Bench;

/// <summary>The functions that a frame calls once everything is loaded, found by their names.</summary>
internal static unsafe partial class GLCalls
{
    /// <summary>
    /// The attribute makes the address from GetFunctionPointer callable as a native function; in
    /// return, C# code cannot call the method directly. The nameof keeps the key equal to the one
    /// under which Find stored the original.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void glDepthFunc(int test) => Pass(nameof(glDepthFunc), test);

    /// <summary>
    /// The count is in vectors, not bytes: three of them make 3 * 8 = 24 bytes to keep.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void glUniform2fv(int place, int count, void* values) =>
        Pass(nameof(glUniform2fv), place, count, Keep(values, count * sizeof(Vector2)));

    [UnmanagedCallersOnly]
    private static void glActiveTexture(int unit) => Pass(nameof(glActiveTexture), unit);

    [UnmanagedCallersOnly]
    private static void glBindBuffer(int target, int name) => Pass(nameof(glBindBuffer), target, name);

    [UnmanagedCallersOnly]
    private static void glBindBufferBase(int target, int index, int name) => Pass(nameof(glBindBufferBase), target, index, name);

    [UnmanagedCallersOnly]
    private static void glBindFramebuffer(int target, int name) => Pass(nameof(glBindFramebuffer), target, name);

    [UnmanagedCallersOnly]
    private static void glBindTexture(int target, int name) => Pass(nameof(glBindTexture), target, name);

    [UnmanagedCallersOnly]
    private static void glBindVertexArray(int name) => Pass(nameof(glBindVertexArray), name);

    [UnmanagedCallersOnly]
    private static void glBlendFunc(int source, int target) => Pass(nameof(glBlendFunc), source, target);

    [UnmanagedCallersOnly]
    private static void glClear(int planes) => Pass(nameof(glClear), planes);

    /// <summary>
    /// OpenGL's booleans are single bytes; they widen to whole numbers on their way into the call.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void glColorMask(byte r, byte g, byte b, byte a) => Pass(nameof(glColorMask), r, g, b, a);

    [UnmanagedCallersOnly]
    private static void glDepthMask(byte on) => Pass(nameof(glDepthMask), on);

    [UnmanagedCallersOnly]
    private static void glDisable(int ability) => Pass(nameof(glDisable), ability);

    /// <summary>
    /// Pass counts a call as a drawing by the start of its name, glDraw, and only while recording.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void glDrawArrays(int kind, int first, int count) => Pass(nameof(glDrawArrays), kind, first, count);

    /// <summary>
    /// With an index buffer bound, first is an offset in bytes into that buffer and not a pointer
    /// to data, so it is passed on without Keep.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void glDrawElements(int kind, int count, int type, nint first) =>
        Pass(nameof(glDrawElements), kind, count, type, first);

    /// <summary>
    /// Counts as one drawing, however many copies it makes.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void glDrawElementsInstanced(int kind, int count, int type, nint first, int copies) =>
        Pass(nameof(glDrawElementsInstanced), kind, count, type, first, copies);

    [UnmanagedCallersOnly]
    private static void glEnable(int ability) => Pass(nameof(glEnable), ability);

    [UnmanagedCallersOnly]
    private static void glFrontFace(int sense) => Pass(nameof(glFrontFace), sense);

    [UnmanagedCallersOnly]
    private static void glPixelStorei(int setting, int value) => Pass(nameof(glPixelStorei), setting, value);

    [UnmanagedCallersOnly]
    private static void glScissor(int x, int y, int width, int height) => Pass(nameof(glScissor), x, y, width, height);

    [UnmanagedCallersOnly]
    private static void glTexBuffer(int target, int format, int name) => Pass(nameof(glTexBuffer), target, format, name);

    [UnmanagedCallersOnly]
    private static void glUniform1i(int place, int value) => Pass(nameof(glUniform1i), place, value);

    [UnmanagedCallersOnly]
    private static void glUseProgram(int name) => Pass(nameof(glUseProgram), name);

    [UnmanagedCallersOnly]
    private static void glViewport(int x, int y, int width, int height) => Pass(nameof(glViewport), x, y, width, height);

    /// <summary>
    /// Ten numbers do not fit the six places of a GLCall, so they travel as an array whose address
    /// is in A. Outside a recording that address is on this method's stack, which is enough because
    /// Pass makes the call before the method returns.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void glBlitFramebuffer(int a, int b, int c, int d, int e, int f, int g, int h, int planes, int filter)
    {
        int* numbers = stackalloc[] { a, b, c, d, e, f, g, h, planes, filter };
        Pass(new GLCall(originals[nameof(glBlitFramebuffer)], GLShape.Copy) { A = Keep(numbers, 10 * sizeof(int)) });
    }

    /// <summary>
    /// Null data is allowed and reserves room without filling it; Keep hands the null on, and the
    /// size still counts.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void glBufferData(int target, nint size, void* data, int usage) =>
        Pass(nameof(glBufferData), target, size, Keep(data, size), usage);

    [UnmanagedCallersOnly]
    private static void glBufferSubData(int target, nint offset, nint size, void* data) =>
        Pass(nameof(glBufferSubData), target, offset, size, Keep(data, size));

    /// <summary>
    /// Floats are not passed to native code the way whole numbers are, so the call needs a shape
    /// that tells Run which signature to use.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void glClearColor(float r, float g, float b, float a) =>
        Pass(new GLCall(originals[nameof(glClearColor)], GLShape.Colour) { Floats = new(r, g, b, a) });

    /// <summary>
    /// The value fills all four floats, of which Run reads only X for this shape.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void glUniform1f(int place, float value) =>
        Pass(new GLCall(originals[nameof(glUniform1f)], GLShape.Float) { A = place, Floats = new(value) });

    [UnmanagedCallersOnly]
    private static void glUniform4f(int place, float x, float y, float z, float w) =>
        Pass(new GLCall(originals[nameof(glUniform4f)], GLShape.FourFloats) { A = place, Floats = new(x, y, z, w) });

    [UnmanagedCallersOnly]
    private static void glUniform4fv(int place, int count, void* values) =>
        Pass(nameof(glUniform4fv), place, count, Keep(values, count * sizeof(Vector4)));

    /// <summary>
    /// A Matrix3x2 is six floats, 24 bytes; the Matrix4x4 below is sixteen, 64 bytes.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void glUniformMatrix3x2fv(int place, int count, byte transposed, void* values) =>
        Pass(nameof(glUniformMatrix3x2fv), place, count, transposed, Keep(values, count * sizeof(Matrix3x2)));

    [UnmanagedCallersOnly]
    private static void glUniformMatrix4fv(int place, int count, byte transposed, void* values) =>
        Pass(nameof(glUniformMatrix4fv), place, count, transposed, Keep(values, count * sizeof(Matrix4x4)));
}
