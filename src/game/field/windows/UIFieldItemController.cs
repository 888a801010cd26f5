/*
 * Keeps a number on screen apart from the list it counts. SetListItemId hands over a list without
 * touching the text; SetIndicatedNumberToListCount brings the two level, while PlayItemGet raises
 * the number by one and restarts the bounce. The number and its text change together in Indicate,
 * so they stay in step.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>The button that counts what has been picked up, and opens the list of it.</summary>
[Template(PATH_PREFAB_UI_FIELD + "UI_Field_Item")]
[Child("Button_GetItem/Text_ButtonName", Text = UI_TEXT_FIELD_ITEM_GET)]
public sealed class UIFieldItemController : UIWindowController
{
    private const string Bounce = "UI_Field_Item_Controller_Get";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Text_Number")] private readonly Text mTextNumber = null!;
    [Child("Button_GetItem", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE)]
    private readonly UIButtonController mButtonControllerGetItem = null!;
    private List<int> mListItemId = [];
    private int mIndicatedNum;

    public override void Initialize()
    {
        base.Initialize();
        SetIndicatedNumberToListCount();
        StopItemGet();
    }

    public void SetFuncButtonClick(Action action) => mButtonControllerGetItem.SetListenerOnClick(action);

    /// <summary>The count may lag behind the list: a find counts when its icon lands on the button.</summary>
    public void SetListItemId(List<int> list_item_id) => mListItemId = list_item_id;

    /// <summary>
    /// Reads the list's length at the moment of the call, which ends any lag: with 5 things in the
    /// list and 3 shown, the text jumps to 5.
    /// </summary>
    public void SetIndicatedNumberToListCount() => Indicate(mListItemId.Count);

    public void PlayItemGet()
    {
        mAnimator.Play(Bounce, 0, 0);
        AddNumber();
    }

    public void AddNumber() => Indicate(mIndicatedNum + 1);

    /// <summary>
    /// Starts the bounce at normalised time 1, its end, so the button rests in its last pose.
    /// </summary>
    public void StopItemGet() => mAnimator.Play(Bounce, 0, 1);

    public void SetButtonInteractable(bool b) => mButtonControllerGetItem.SetInteractable(b);

    private void Indicate(int number)
    {
        mIndicatedNum = number;
        mTextNumber.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + number;
    }
}
