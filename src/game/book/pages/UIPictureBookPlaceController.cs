using static Quorel.CWorldLandCategoryData;

namespace Quorel;

/// <summary>A place where something is found. A touch opens the page of its land's egg.</summary>
public sealed class UIPictureBookPlaceController : UIWindowController
{
    [Child] private readonly UIButtonController mButtonController = null!;
    [Child("Icon_FieldCategory")] private readonly Image mImageLandIcon = null!;
    [Child("Text_FieldName")] private readonly Text mTextLandName = null!;
    [Child("Text_AreaName")] private readonly Text mTextFieldName = null!;
    [Child("Text_Difficulty")] private readonly Text mTextDifficulty = null!;

    /// <summary>Shows the places that lie on discovered lands, in their order.</summary>
    /// <param name="nothing">Seen when there is none.</param>
    /// <param name="open">Opens the page of a land's egg.</param>
    public static void Show(
        UIPictureBookPlaceController[] places, SceneObject nothing, Action<int> open, params ReadOnlySpan<int> stages)
    {
        int shown = 0;
        foreach (int stage in stages)
        {
            if (stage < 0 || !PlayerManager.GetPlayerDataManager()!.IsDiscoveredLand(FieldOf(stage).mParentLandId)) continue;
            places[shown++].SetStage(stage, open);
        }
        for (int i = 0; i < places.Length; i++) places[i].Object.IsActive = i < shown;
        nothing.IsActive = shown == 0;
    }

    private static CFieldData.SFieldData FieldOf(int stage) => CFieldData.GetData(CFieldStageData.GetData(stage).mParentFieldId);

    private void SetStage(int stage, Action<int> open)
    {
        int land = FieldOf(stage).mParentLandId;
        var difficulty = CFieldStageDifficultyData.GetData(CFieldStageData.GetData(stage).mDifficulty);
        mImageLandIcon.Show(UIManager.AtlasManager.GetLandIcon(land));
        mTextLandName.Value = Names.Land(land) ?? "";
        mTextFieldName.Value = Names.Field(CFieldStageData.GetData(stage).mParentFieldId) ?? "";
        mTextDifficulty.Value = CFieldStageDifficultyNameText.GetData(difficulty.mNameId).mDifficultyName ?? "";
        // Lands that come out of no egg have no page.
        bool hasEgg = CWorldLandData.GetData(land).mLandCategory != (int)LAND_CATEGORY.FIELD_EX;
        mButtonController.SetListenerOnClick(hasEgg ? () => open(land) : null);
    }
}
