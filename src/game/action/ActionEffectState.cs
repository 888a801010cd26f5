namespace Quorel;

/// <summary>An effect that a hit shows on a target: what, where and how.</summary>
public readonly record struct ActionEffectState
{
    /// <summary>Row of <see cref="CEffectResourceData"/>.</summary>
    public int effectId { get; init; }

    /// <summary>The node at which it appears, a number of <see cref="ActionNodesData.ACT_EFF_POS"/>.</summary>
    public int attach { get; init; }

    public Vector3 pos { get; init; }

    /// <summary>Degrees.</summary>
    public Vector3 rot { get; init; }

    public float startSize { get; init; }

    public float animationSpeed { get; init; }

    public bool isUseLayer { get; init; }

    public int layer { get; init; }

    public bool colorUse { get; init; }

    public int colorNum { get; init; }
}
