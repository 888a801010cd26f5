namespace Quorel.Bench;

/// <summary>How the arguments of a function are passed.</summary>
internal enum GLShape
{
    /// <summary>Up to six whole numbers or pointers.</summary>
    Whole,

    /// <summary>Ten whole numbers: only copying from one framebuffer to another.</summary>
    Copy,

    /// <summary>Four floats: a colour.</summary>
    Colour,

    /// <summary>The place of a setting, then a float.</summary>
    Float,

    /// <summary>The place of a setting, then four floats.</summary>
    FourFloats,
}

/// <summary>A call of OpenGL with all that it needs to be made again.</summary>
internal readonly unsafe record struct GLCall(nint Function, GLShape Shape = GLShape.Whole)
{
    public nint A { get; init; }

    public nint B { get; init; }

    public nint C { get; init; }

    public nint D { get; init; }

    public nint E { get; init; }

    public nint F { get; init; }

    public Vector4 Floats { get; init; }

    public void Run()
    {
        switch (Shape)
        {
            case GLShape.Whole:
                ((delegate* unmanaged<nint, nint, nint, nint, nint, nint, void>)Function)(A, B, C, D, E, F);
                break;
            case GLShape.Copy:
                int* n = (int*)A;
                ((delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)Function)(
                    n[0], n[1], n[2], n[3], n[4], n[5], n[6], n[7], n[8], n[9]);
                break;
            case GLShape.Colour:
                ((delegate* unmanaged<float, float, float, float, void>)Function)(Floats.X, Floats.Y, Floats.Z, Floats.W);
                break;
            case GLShape.Float:
                ((delegate* unmanaged<int, float, void>)Function)((int)A, Floats.X);
                break;
            case GLShape.FourFloats:
                ((delegate* unmanaged<int, float, float, float, float, void>)Function)(
                    (int)A, Floats.X, Floats.Y, Floats.Z, Floats.W);
                break;
        }
    }
}
