using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The list of what the player owns. What stands in rooms already is counted, but can't be taken.</summary>
public sealed class UICustomShoppingController : UIFurnitureListController
{
    protected override CCommonUiText.COMMON_UI_TEXT Nothing => UI_TEXT_ITEM_LIST_NOTHING_03;

    protected override string Title => UIManager.GetCommonUIText(ID_UI_TEXT_0508006);

    /// <summary>Gives the window, which others use, too, its buttons and tabs.</summary>
    public void SetAnimation() => SetLayout(ID_UI_TEXT_0000020);

    protected override void FillList(bool isFromStart) => FillAndSelect(isFromStart, Nothing);

    protected override bool IsOffered(in CLayoutObjectData.SLayoutObjectData piece) =>
        Player.GetLayoutObjectNumTotal(piece.mLAYOUT_OBJ_ID) > 0
        && (SceneStateManager.GetSceneLevel() == DefineScene.SCENE.VIEW_FURNITURE
            || Chapter.IsOpen(piece.mChapterId, piece.mChapterIdEn));

    protected override void Show((int Id, int Color) thing, UIItemListCommonContentController cell)
    {
        cell.SetAnimationSet();
        base.Show(thing, cell);
    }

    protected override void OnSelected((int Id, int Color) thing)
    {
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.SORT_FILTER);
        // By the time that the player has made up his mind it is there.
        LayoutObjectUtility.LoadLayoutObject(thing.Id, thing.Color);
    }

    protected override bool CanTake((int Id, int Color) thing) => IsFree(thing);
}
