using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>
/// The parts of the window that shops and pickers share: a title, eight tabs, a list, the text for an empty one, and buttons to
/// sort, filter and confirm. It takes hold of them by itself; the window's own controller uses them.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_ItemList_Common")]
public sealed class UIItemListCommonAccessor : UIWindowController
{
    [Child] public UIAnimator mAnimator = null!;
    [Child("Title/Text_Title")] public Text mTextTitle = null!;
    [Child("Upper/Toggle_", Count = 8)] public UIToggleController[] mListToggleControllerTab = null!;
    [Child("Upper/Toggle_", Count = 8, Then = "/Sprite_Icon")] public Image[] mListImageIconTab = null!;
    [Child("Upper/Toggle_", Count = 8, Then = "/Text_Button")] public Text[] mListTextTab = null!;
    [Child("Middle/List/Table_View/Scroll_Contents")] public SceneObject mTransformScrollContentsRoot = null!;
    [Child("Middle/List/Table_View")] public UITableViewMultiController mUITableViewMultiController = null!;
    [Child("Middle/List/Table_View/Scrollbar/Way")] public Scrollbar mScrollbar = null!;
    [Child("Below/Button_Filter", Sound = COMMON_SE_ENTER_01)] public UIButtonController mButtonControllerFilter = null!;
    [Child("Below/Button_Sort", Sound = COMMON_SE_ENTER_01)] public UIButtonController mButtonControllerSort = null!;
    [Child("Below/Button_Series", Sound = COMMON_SE_ENTER_01)] public UIButtonController mButtonControllerSeries = null!;
    [Child("Below/Button_Filter/Text_Filter")] public Text mTextFilter = null!;
    [Child("Below/Button_Sort/Text_Sort")] public Text mTextSort = null!;
    [Child("Below/Button_Series/Text_Series")] public Text mTextSeries = null!;
    [Child("Below/Button_Confirmation")] public UIButtonController mButtonControllerConfirm = null!;
    [Child("Below/Button_Confirmation/Text_Confirmation")] public Text mTextConfirm = null!;
    [Child("Middle/Text_Nothing")] public Text mTextNothing = null!;

    protected override void OnCreated() => Initialize();
}
