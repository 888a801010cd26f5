/*
 * Keeps the current turn and the turn limit on view in four texts, and recolours all of them
 * together once IsAlert of UIFieldTurnController says that few turns are left. Initialize must run
 * before SetStatus, because it fills the list of texts and remembers the colours to go back to. It
 * also leaves the window inactive, and SetStatus does not switch it on.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The turn and how many there are, always on the screen; orange when few are left.</summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_TurnAlways")]
public sealed class UIFieldTurnAlwaysController : UIWindowController
{
    [Child("Text_Title", Text = UI_TEXT_FIELD_TURN)] private readonly Text mTextInformationTitle = null!;
    [Child("Text_Information_Current")] private readonly Text mTextInformationCurrent = null!;
    [Child("Text_Information_Filler")] private readonly Text mTextInformationFilter = null!;
    [Child("Text_Information_Max")] private readonly Text mTextInformationMax = null!;
    /// <summary>
    /// The title has to stay first, since Initialize reads the default outline colour from entry 0.
    /// Outline is null for a text without one.
    /// </summary>
    private readonly List<(Text Text, UICustomOutline? Outline)> mTexts = [];
    private Colour mColorTextDefault, mColorOutlineDefault;

    public override void Initialize()
    {
        base.Initialize();
        foreach (var text in (Text[])[mTextInformationTitle, mTextInformationCurrent, mTextInformationFilter, mTextInformationMax])
            mTexts.Add((text, text.Get<UICustomOutline>()));
        mTextInformationFilter.Value = " " + UIManager.GetCommonUIText(ID_UI_TEXT_0001001);
        // The title's colour stands for all four texts: without an alert, SetStatus paints each of
        // them with it.
        mColorTextDefault = mTextInformationTitle.Colour;
        mColorOutlineDefault = mTexts[0].Outline?.Colour ?? default;
        Object.IsActive = false;
    }

    public void SetStatus(int turn_count, int turn_limit)
    {
        mTextInformationCurrent.Value = turn_count.ToString();
        mTextInformationMax.Value = turn_limit.ToString();
        bool isAlert = UIFieldTurnController.IsAlert(turn_count, turn_limit);
        foreach (var (text, outline) in mTexts)
        {
            text.Colour = isAlert ? DefineColor.FIELD_TURN_DANGER : mColorTextDefault;
            if (outline is not null) outline.Colour = isAlert ? DefineColor.FIELD_TURN_DANGER_OUTLINE : mColorOutlineDefault;
        }
    }
}
