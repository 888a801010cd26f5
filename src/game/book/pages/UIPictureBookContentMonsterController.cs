/*
 * Fills the page of one monster from the data tables and runs the closer look at it. A click on
 * the observation button opens the 3D viewer hidden, starts its loading and lays an animated cover
 * over the book; OnStep then swaps the cover for the viewer. The viewer field doubles as the
 * state: while it is set, the base step doesn't run. Close3DWatch clears it, called by the
 * viewer's own close button or when the page is disabled.
 */
using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>The page of a monster: what it is, where it lives, and a closer look at it.</summary>
public sealed class UIPictureBookContentMonsterController : UIPictureBookContentControllerBase
{
    /// <summary>What covers the book until the viewer can show the monster.</summary>
    public const string Appearance = DefineResource.PATH_PREFAB_UI_PICTURE_BOOK + "UI_PictureBook_Appearance";

    [Child("Right/Place/List/Button_Place_", Count = 6)] private readonly UIPictureBookPlaceController[] mPlaces = null!;
    [Child("Right/Place/Text_Nothing")] private readonly SceneObject mNothing = null!;

    [Child("Left/Button_Observation", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerObservation = null!;
    private UINpc3DWatchManager? mUINpc3DWatchManager;
    private UIAnimator mAnimatorAppearance = null!;
    private bool mIsLoading;

    protected override PICTURE_BOOK Book => PICTURE_BOOK.MONSTER;

    protected override void SetStatus(int id)
    {
        // The lambda captures this id, so the listener has to be set again for each monster shown.
        mButtonControllerObservation.SetListenerOnClick(() => Load3DWatch(id));
        var monster = CMonsterData.GetData(id);
        var atlases = UIManager.AtlasManager;
        mAnimator.Play("UI_PictureBook_Content_Controller_Monster", 0, 0);
        mImageIconCategory.Show(atlases.GetElementCategoryIcon(monster.mElement));
        mImageIconMain.Show(atlases.GetMonsterIcon(id), atlases.GetMonsterIconMaterial(id));
        mTextName.Value = Names.Monster(id) ?? "";
        mTextNameSub.Value = CMonsterTribeTypeNameText.GetData(monster.mTribeType).mMonsterTrybeTypeName ?? "";
        mTextDescriptionLeft.Value = CMonsterDescriptionText.GetData(monster.mMonsterDescriptionId).mMonsterDescription ?? "";
        // Negative stages and those on undiscovered lands are skipped and the rest move up: with
        // 5, -1 and 7, both lands known, the first two buttons are filled.
        UIPictureBookPlaceController.Show(mPlaces, mNothing, land => Jump(PICTURE_BOOK.EGG, land),
            monster.mStageId1, monster.mStageId2, monster.mStageId3, monster.mStageId4, monster.mStageId5, monster.mStageId6);
    }

    protected override void OnStep()
    {
        // Both conditions must hold, so a quick load still lets the cover's animation play to its
        // end, and a slow one keeps the cover up. Clearing mIsLoading makes the swap happen once.
        if (mUINpc3DWatchManager is null) base.OnStep();
        else if (mIsLoading && mAnimatorAppearance.NormalisedTime >= 1 && ResourceLoader.IsEndAll()) Show3DWatch(mUINpc3DWatchManager);
    }

    protected override void OnDisabled() => Close3DWatch();

    /// <summary>Opens the viewer. Until the monster is there, something stirs in the dark.</summary>
    private void Load3DWatch(int monster)
    {
        mUINpc3DWatchManager = UIManager.Open<UINpc3DWatchManager>();
        if (mUINpc3DWatchManager is null) return;
        mUINpc3DWatchManager.LoadWatchEnemy(monster);
        mUINpc3DWatchManager.SetActive(false);
        mUINpc3DWatchManager.GetUINpc3DWatchController().SetButtonCloseFunction(Close3DWatch);
        var panel = UIManager.GetMaskPanel();
        // Closing only deactivates the cover, so a later look finds it in the mask panel and needs
        // no new one.
        var appearance = panel.Find("UI_PictureBook_Appearance") ?? UIManager.Make(Appearance, "UI_PictureBook_Appearance", panel);
        mAnimatorAppearance = appearance.Find("Controller")!.Get<UIAnimator>()!;
        appearance.MoveToFront();
        appearance.IsActive = true;
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_RUNE_DARK_07);
        mIsLoading = true;
    }

    private void Show3DWatch(UINpc3DWatchManager viewer)
    {
        mIsLoading = false;
        mAnimatorAppearance.Object.Parent!.IsActive = false;
        viewer.SetWatchCharacter();
        viewer.SetActive(true);
    }

    private void Close3DWatch()
    {
        if (mUINpc3DWatchManager is null) return;
        // Cleared before the window closes, so a further call returns at the check above. The
        // cover is hidden here as well, because the look may be broken off while it is still
        // loading.
        mUINpc3DWatchManager = null;
        if (mAnimatorAppearance.Exists()) mAnimatorAppearance.Object.Parent!.IsActive = false;
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.NPC_3DWATCH);
    }
}
