namespace Quorel;

/// <summary>Measures of touches: seconds and UI-screen units.</summary>
public static class DefineInput
{
    public const int TOUCH_MAX = 10;

    /// <summary>A touch of this length is no click any more.</summary>
    public const float IS_LONG_TOUCH_TIME = 0.5f;

    /// <summary>A touch that follows sooner on another of the same place may come out of habit.</summary>
    public const float REPEATED_TOUCH_TIME = 1;

    /// <summary>A flick ends sooner than this after the finger last rested.</summary>
    public const float IS_FLICK_TIME = 2;

    /// <summary>A flick goes farther than this.</summary>
    public const float FLICK_RANGE = 60;

    /// <summary>A click stays nearer than this.</summary>
    public const float CLICK_RANGE = 30;

    /// <summary>How far above the finger an icon hangs that is being dragged.</summary>
    public const float ICON_DRAGGED_POSITION_Y = 64;
}
