/*
 * Steps a banner through OPEN, WAIT and CLOSE, each with its own motion. SetOpen starts the chain;
 * it and its two siblings use Go to play the motion and set the next state. OnStep then runs the
 * handler of the current state, which asks IsOver whether to move on.
 */
namespace Quorel;

/// <summary>
/// The banner with the names of land and field at the beginning of a stage. It comes, stays and goes by itself; a touch hurries
/// each of the three.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_Title")]
public sealed class UIFieldTitleController : UIWindowController
{
    private const string Motion = "UI_Field_Title_Controller_";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("LandName/Title/Text_Information")] private readonly Text mTextInformation = null!;
    [Child("AreaName/Text_AreaName")] private readonly Text mTextAreaName = null!;
    [Child("LandName/Title/Text_Information/Icon_FieldCategory")] private readonly Image mImageIconFieldCategory = null!;
    private readonly StateManager<FIELD_TITLE_STATE> mStateManager = new();

    public UIFieldTitleController()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(FIELD_TITLE_STATE.OPEN, ProcessOpen);
        mStateManager.RegistState(FIELD_TITLE_STATE.WAIT, ProcessWait);
        mStateManager.RegistState(FIELD_TITLE_STATE.CLOSE, ProcessClose);
        // Until SetOpen is called the banner counts as waiting, so it closes once IsOver holds.
        mStateManager.SetInitState(FIELD_TITLE_STATE.WAIT);
    }

    public enum FIELD_TITLE_STATE
    {
        NONE = 0,
        OPEN = 1,
        WAIT = 2,
        CLOSE = 3,
    }

    /// <summary>
    /// A touch ends just the current motion: during "In" it leads to "Normal", not straight to
    /// "Out".
    /// </summary>
    private bool IsOver => InputManager.IsClick(0) || mAnimator.NormalisedTime >= 1;

    /// <summary>
    /// The stage leads to its field and the field to its land; a missing name leaves its text
    /// empty.
    /// </summary>
    public void SetStatus(int field_stage_id)
    {
        int field = CFieldStageData.GetData(field_stage_id).mParentFieldId;
        int land = CFieldData.GetData(field).mParentLandId;
        mTextInformation.Value = Names.Land(land) ?? "";
        mTextAreaName.Value = Names.Field(field) ?? "";
        mImageIconFieldCategory.Show(UIManager.AtlasManager.GetLandIcon(land));
    }

    public void SetOpen() => Go(FIELD_TITLE_STATE.OPEN, "In");

    public void SetWait() => Go(FIELD_TITLE_STATE.WAIT, "Normal");

    public void SetClose() => Go(FIELD_TITLE_STATE.CLOSE, "Out");

    /// <summary>Whether the banner is still to be seen.</summary>
    public bool IsOpened() => Object.IsActive;

    protected override void OnStep() => mStateManager.Update();

    private void ProcessOpen()
    {
        if (IsOver) SetWait();
    }

    private void ProcessWait()
    {
        if (IsOver) SetClose();
    }

    private void ProcessClose()
    {
        // No state follows; switching the object off is what makes IsOpened false.
        if (IsOver) Object.IsActive = false;
    }

    private void Go(FIELD_TITLE_STATE state, string motion)
    {
        // The motion completes the animation's name: "In" gives UI_Field_Title_Controller_In.
        mAnimator.Play(Motion + motion);
        mStateManager.SetNextState(state);
    }
}
