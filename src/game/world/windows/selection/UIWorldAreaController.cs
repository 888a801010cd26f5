/*
 * Draws one field on the map: its name, colours, marks and animation. SetField fills in everything
 * but the animation, asking FieldProgress for the marks and a colour table for the look. The small
 * setters it uses are public as well, so a caller can change a single part, but the next SetField
 * overwrites that.
 */
using static Quorel.CWorldSelectionAreaIconColorEnum;

namespace Quorel;

/// <summary>A field on the map of a land, with the marks of what the player has done there.</summary>
[Template(Template)]
public sealed class UIWorldAreaController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_WORLD + "UI_WorldSelection_Object";

    /// <summary>
    /// Common start of the animation state names; "Appear" or "Loop" is added to it. The result
    /// must match a state in the animator exactly.
    /// </summary>
    private const string State = "UI_WorldSelection_Object_Controller_";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("State/Sprite_Event")] private readonly SceneObject mObjectSpriteEvent = null!;
    [Child("State/Sprite_New")] private readonly SceneObject mObjectSpriteNew = null!;
    [Child("State/Clear")] private readonly SceneObject mObjectSpriteClear = null!;
    [Child("State/Sprite_Crown")] private readonly SceneObject mObjectSpriteCrown = null!;
    [Child("Button_Area", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CURSOR_01)]
    private readonly UIButtonController mButtonAreaController = null!;
    [Child("Button_Area/Icon_Area")] private readonly Image mImageIconArea = null!;
    /// <summary>
    /// Sits on the same object as the icon picture, so the outline and the fill are coloured
    /// separately.
    /// </summary>
    [Child("Button_Area/Icon_Area")] private readonly UICustomOutline mUICustomOutline = null!;
    [Child("AreaName/Text_Area")] private readonly Text mTextFieldName = null!;

    public void AnimationAppear() => mAnimator.Play(State + "Appear");

    public void AnimationLoop() => mAnimator.Play(State + "Loop");

    public UIAnimator GetAnimator() => mAnimator;

    public void SetActiveSpriteEvent(bool b) => mObjectSpriteEvent.IsActive = b;

    public void SetActiveSpriteNew(bool b) => mObjectSpriteNew.IsActive = b;

    public void SetActiveSpriteClear(bool b) => mObjectSpriteClear.IsActive = b;

    public void SetActiveSpriteCrown(bool b) => mObjectSpriteCrown.IsActive = b;

    public void SetButtonLister(Action action) => mButtonAreaController.SetListenerOnClick(action);

    public void SetIconColor(Colour colour) => mImageIconArea.Colour = colour;

    public void SetOutLineColor(Colour colour) => mUICustomOutline.Colour = colour;

    public void SetFieldName(string name) => mTextFieldName.Value = name;

    /// <summary>Shows a field as far as the player has come there.</summary>
    public void SetField(int field_id, ID_AREA_ICON_COLOR look, bool is_quest_target)
    {
        SetActiveSpriteEvent(is_quest_target);
        // New means that no stage of the field has been tried yet, so a single attempt removes the
        // mark. The clear mark and the crown each have their own test, one for all stages and one
        // for all missions, and neither switches the other off.
        SetActiveSpriteNew(!FieldProgress.IsChallengeStageAny(field_id));
        SetActiveSpriteClear(FieldProgress.IsAttainStageAll(field_id));
        SetActiveSpriteCrown(FieldProgress.IsAttainStageMissionAll(field_id));
        var colours = CWorldSelectionAreaIconColorEnum.GetData((int)look);
        // The table counts colour parts up to 255, while Colour is given them divided by that, so
        // 255 becomes 1 and 0 stays 0. Only the outline takes its alpha from the table.
        SetIconColor(new(colours.mIconColorRed / 255, colours.mIconColorGreen / 255, colours.mIconColorBlue / 255));
        SetOutLineColor(new(colours.mOutlineColorRed / 255, colours.mOutlineColorGreen / 255, colours.mOutlineColorBlue / 255,
            colours.mOutlineColorAlpha / 255));
        // A field without a name gets an empty label.
        SetFieldName(Names.Field(field_id) ?? "");
    }
}
