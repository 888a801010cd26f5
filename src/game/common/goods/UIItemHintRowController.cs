/*
 * Fills one row of the hint list with a stage's land, field and difficulty, leaving a text empty
 * where no name is found.
 */
namespace Quorel;

/// <summary>A stage that yields the item of a <see cref="UIItemHintController"/>.</summary>
[Template(Template)]
public sealed class UIItemHintRowController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_COMMON + "UI_ItemHint_List";

    [Child("Field/Text_Field")] private readonly Text mTextLand = null!;
    [Child("Field/Icon_FieldCategory")] private readonly Image mImageLand = null!;
    [Child("Area/Text_Area")] private readonly Text mTextField = null!;
    [Child("Difficulty/Text_Difficulty")] private readonly Text mTextDifficulty = null!;

    public void Show(int land_id, int field_id, int stage_id)
    {
        mTextLand.Value = Names.Land(land_id) ?? "";
        mImageLand.Show(UIManager.AtlasManager.GetLandIcon(land_id));
        mTextField.Value = Names.Field(field_id) ?? "";
        mTextDifficulty.Value = DifficultyOf(stage_id, CFieldData.GetData(field_id)) ?? "";
    }

    private static string? DifficultyOf(int stage_id, in CFieldData.SFieldData field)
    {
        // Difficulty is the stage's place among the field's three stages: the second gives 1,
        // which selects row 1 of the difficulty table. A stage that is not among them gives -1, so
        // null is returned and Show writes an empty text.
        int difficulty = Array.IndexOf([field.mFieldStageId1, field.mFieldStageId2, field.mFieldStageId3], stage_id);
        return difficulty < 0 ? null
            : CFieldStageDifficultyNameText.GetData(CFieldStageDifficultyData.GetData(difficulty).mNameId).mDifficultyName;
    }
}
