/*
 * Fills the grid of its base class with all keys of the skin table, and reads and writes the
 * chosen one in the player's card data.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The patterns for the player's card. All of them are free.</summary>
[Child("Number/Text_Title", Text = ID_UI_TEXT_FRIEND_MENU_SKIN_NUM)]
public sealed class UIFriendSkinListController : UIFriendPickerController
{
    [Child("Number/Text_Num")] private readonly Text mTextSkinNum = null!;

    protected override int ChosenId => Player.GetMyCardParamter().mIconSkinResourceId;

    public override void Initialize()
    {
        // The base sets up the table view that SetData fills, so it goes first.
        base.Initialize();
        SetData([.. CFriendSkinResourceData.mFriendSkinResourceDataStructDic.Keys]);
        mTextSkinNum.Value = Figures.OutOf(Ids.Count, Ids.Count);
    }

    protected override void Show(UIFriendPickItemController item, int id) => item.Show(
        UIManager.AtlasManager.GetFriendCardSkin(id), UIManager.AtlasManager.GetFriendCardSkinMaterials(id),
        CFriendSkinNameText.GetData(CFriendSkinResourceData.GetData(id).mSkinName).mSkinName ?? "");

    /// <summary>
    /// Copies the card data with only the skin changed, so the other choices stay. The base then
    /// redraws the marks from ChosenId.
    /// </summary>
    protected override void Choose(int id) => Player.SetMyCardParameter(Player.GetMyCardParamter() with { mIconSkinResourceId = id });
}
