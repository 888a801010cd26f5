/*
 * Runs the frame that the book's windows share: the return button, inherited from the menu
 * controller, and a row of six tags. Pages of single entries hide the row through
 * SetToggleGroupActive. The chosen tag is not stored here but read from the toggles when it is
 * asked for.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The open book with the way back, and the six tags that part the items.</summary>
[Template(Template)]
[Child("Upper/Toggle_01/Text_Button", Text = UI_TEXT_PICTURE_BOOK_ITEM_CATEGORY_01)]
[Child("Upper/Toggle_02/Text_Button", Text = UI_TEXT_PICTURE_BOOK_ITEM_CATEGORY_02)]
[Child("Upper/Toggle_03/Text_Button", Text = UI_TEXT_PICTURE_BOOK_ITEM_CATEGORY_03)]
[Child("Upper/Toggle_04/Text_Button", Text = UI_TEXT_PICTURE_BOOK_ITEM_CATEGORY_04)]
[Child("Upper/Toggle_05/Text_Button", Text = UI_TEXT_PICTURE_BOOK_ITEM_CATEGORY_05)]
[Child("Upper/Toggle_06/Text_Button", Text = UI_TEXT_PICTURE_BOOK_ITEM_CATEGORY_06)]
public sealed class UIPictureBookCoverController : UIWindowMenuController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_PICTURE_BOOK + "UI_PictureBook_Cover";

    [Child("Upper")] private readonly SceneObject mTags = null!;
    /// <summary>
    /// The place in this array is the index that GetSelectedToggleIndex returns, from 0 to 5.
    /// </summary>
    [Child("Upper/Toggle_", Count = 6)] private readonly UIToggleController[] mToggles = null!;

    public void SetToggleGroupActive(bool b) => mTags.IsActive = b;

    public void ResetToggleSelect()
    {
        // Sets each toggle explicitly, so that exactly the first is asked to be on whatever was
        // chosen before.
        for (int i = 0; i < mToggles.Length; i++) mToggles[i].SetOn(i == 0);
    }

    /// <returns>-1 while the tags are hidden.</returns>
    public int GetSelectedToggleIndex()
    {
        if (!mTags.IsActive) return -1;
        int index = Array.FindIndex(mToggles, static toggle => toggle.IsOn());
        // With the row shown but no tag on, the error is logged and -1 is still returned, so a
        // caller must not use the result as an index unchecked.
        if (index < 0) SystemLog.OutputLogError("図鑑目次タグの選択状態が不正です.");
        return index;
    }

    /// <param name="action">Runs when another tag is chosen.</param>
    public void SetFuncToggleChange(Action action)
    {
        foreach (var toggle in mToggles)
        {
            toggle.SetListenerOnClick(isOn =>
            {
                // Calls for a tag that goes off are ignored; otherwise one change could run the
                // action for both the old and the new tag.
                if (isOn) action();
            });
        }
    }
}
