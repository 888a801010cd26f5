namespace Quorel.Engine;

/// <summary>What happens at the end of a clip.</summary>
public enum ClipWrap
{
    /// <summary>It ends and no longer counts as playing; the pose stays.</summary>
    Once,

    Loop,

    /// <summary>The last pose is held and counts as playing.</summary>
    Hold,
}
