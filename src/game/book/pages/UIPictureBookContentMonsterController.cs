using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>The page of a monster: what it is, where it lives, and a closer look at it.</summary>
public sealed class UIPictureBookContentMonsterController : UIPictureBookContentControllerBase
{
    [Child("Right/Place/List/Button_Place_", Count = 6)] private readonly UIPictureBookPlaceController[] mPlaces = null!;
    [Child("Right/Place/Text_Nothing")] private readonly SceneObject mNothing = null!;

    protected override PICTURE_BOOK Book => PICTURE_BOOK.MONSTER;

    protected override void SetContent(int id)
    {
        var monster = CMonsterData.GetData(id);
        var atlases = UIManager.AtlasManager;
        mAnimator.Play("UI_PictureBook_Content_Controller_Monster", 0, 0);
        mImageIconCategory.Show(atlases.GetElementCategoryIcon(monster.mElement));
        mImageIconMain.Show(atlases.GetMonsterIcon(id), atlases.GetMonsterIconMaterial(id));
        mTextName.Value = Names.Monster(id) ?? "";
        mTextNameSub.Value = CMonsterTribeTypeNameText.GetData(monster.mTribeType).mMonsterTrybeTypeName ?? "";
        mTextDescriptionLeft.Value = CMonsterDescriptionText.GetData(monster.mMonsterDescriptionId).mMonsterDescription ?? "";
        UIPictureBookPlaceController.Show(mPlaces, mNothing, land => Jump(PICTURE_BOOK.EGG, land),
            monster.mStageId1, monster.mStageId2, monster.mStageId3, monster.mStageId4, monster.mStageId5, monster.mStageId6);
    }
}
