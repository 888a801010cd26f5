namespace Quorel.Engine;

/// <summary>What a track sets on its object.</summary>
public enum TrackProperty
{
    /// <summary>Whether the object is active; clips write "visible", animators "active".</summary>
    Active,

    /// <summary>Place in the parent; for the user interface, counted from the anchors.</summary>
    Position,

    /// <summary>Three angles in degrees, or one about z.</summary>
    Rotation,

    /// <summary>Factors of the axes, or one for all.</summary>
    Scale,

    /// <summary>Width and height of an element of the user interface, beyond what its anchors span.</summary>
    Size,

    /// <summary>Colour of a graphic or of a model.</summary>
    Colour,

    /// <summary>Opacity of an element with all below it.</summary>
    Alpha,
}

/// <summary>The way from one key to the next.</summary>
public enum TrackEase
{
    /// <summary>Sets off and arrives gently, and flows through the keys between without halting or swinging past one.</summary>
    Smooth,

    Linear,

    /// <summary>Jumps at each key.</summary>
    Step,

    /// <summary>As smooth, but sets off at full speed: for what arrives.</summary>
    Out,

    /// <summary>As smooth, but doesn't brake at the end: for what leaves.</summary>
    In,
}
