namespace Quorel;

/// <summary>What layout objects can do.</summary>
public static class CLayoutObjectGimmickCategoryData
{
    /// <summary>Most kinds answer a tap. Those that loop may also go on all the time; a train does nothing else.</summary>
    public enum LAYOUT_OBJ_GIMMICK_CATEGORY
    {
        /// <summary>Shows its next look.</summary>
        PATTERN,

        /// <summary>Shows its next look, plays that one's pictures once and goes on to the one after.</summary>
        PATTERN_PLAY,

        PATTERN_PLAY_LOOP,
        ANIM,
        ANIM_LOOP,
        EFFECT,
        EFFECT_LOOP,
        SE,
        SE_LOOP,

        /// <summary>Does nothing.</summary>
        BGM,

        TRAIN,
        MAX,
    }
}
