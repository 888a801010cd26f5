namespace Quorel;

/// <summary>How a page of a tutorial looks.</summary>
public static class CTutorialEnum
{
    public enum TUTORIAL_PAGE_TYPE
    {
        /// <summary>Picture and text in the pop-up of many pages.</summary>
        TUTO_PAGE_IMG_A,

        /// <summary>Text alone in that pop-up.</summary>
        TUTO_PAGE_TXT_A,

        TUTO_PAGE_DIALOG_S,
        TUTO_PAGE_DIALOG_L,

        /// <summary>The message window, with a character who speaks.</summary>
        TUTO_PAGE_MES_WINDOW,

        MAX,
    }
}
