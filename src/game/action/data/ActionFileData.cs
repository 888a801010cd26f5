namespace Quorel;

/// <summary>An effect that appears at some moment of an action, on the character or on each of its targets.</summary>
[SavedRecord]
public sealed class ActionFileData
{
    public float targetTime;
    public string? path;

    /// <summary>Row of <see cref="CEffectResourceData"/>.</summary>
    public int id;

    /// <summary>The node at which it appears, a number of <see cref="ActionNodesData.ACT_EFF_POS"/>.</summary>
    public int flag;

    public bool use;

    /// <summary>Whether it has had its turn in this round of the action.</summary>
    public bool played;

    public float pos_x, pos_y, pos_z;

    /// <summary>Degrees.</summary>
    public float rot_x, rot_y, rot_z;

    public float startSize = 1;
    public float animationSpeed = 1;

    /// <summary>Moves with its node instead of staying where it appeared.</summary>
    public bool isFollowParent;

    public bool ignoreNodeRotate;
    public int layer;
    public bool colorUse;

    /// <summary>Row of <see cref="CEffectColorData"/>.</summary>
    public int colorNum;

    public float colorRed = 1, colorGreen = 1, colorBlue = 1;

    /// <summary>On the character itself; else on its targets.</summary>
    public bool isMyself = true;

    /// <summary>When a looping effect stops.</summary>
    public float endTime = -1;

    public int index;
    public bool ended;
    public bool isUseLayer;

    /// <summary>One of its group appears, all others are left out.</summary>
    public bool isRandom;

    public int randomGroup;
    public bool isRandomDraw;

    public ActionFileData Clone() => (ActionFileData)MemberwiseClone();
}
