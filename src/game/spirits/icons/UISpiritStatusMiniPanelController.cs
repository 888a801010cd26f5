/*
 * Fills one panel with a spirit's cost and powers and places it at the icon's height, moved up or
 * down where it would leave the canvas.
 */
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>The values of a spirit at a glance.</summary>
[Template(Template)]
[Child("Cost/Text_Cost", Text = CCommonUiText.COMMON_UI_TEXT.UI_TEXT_COST_01)]
public sealed class UISpiritStatusMiniPanelController : UIWindowController
{
    public const string Template = PATH_PREFAB_UI_SPIRIT + "UI_Spirit_StatusMini";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Cost/Text_CostNum")] private readonly Text mTextCost = null!;
    [Child] private readonly UISpiritPowersController mPowers = null!;

    /// <param name="position">Where the icon lies; the panel opens to the side with more room.</param>
    public void Show(PlayerSpiritParameter spirit_param, Vector2 position)
    {
        // Half of the height that the panel leaves free: with a canvas of 1000 and a panel of 400
        // it is 300, so an icon at 420 gets its panel at 300.
        float room = (UIManager.GetCanvasHeight() - Object.AddRect().Size.Y) / 2;
        Object.LocalPosition = new(position.X, Math.Clamp(position.Y, -room, room), 0);
        Object.IsActive = true;
        Object.MoveToFront();
        mTextCost.Value = CSpiritData.GetData(spirit_param.mSpiritId).mCost.ToString();
        mPowers.Show(spirit_param.mSpiritId, spirit_param.mLevel);
        // A position exactly on the border takes the L animation.
        mAnimator.Play(position.X >= DefineSpirit.SPIRIT_STATUS_MINI_BORDER_X
            ? "UI_Spirit_StatusMini_Controller_L" : "UI_Spirit_StatusMini_Controller_R", 0, 0);
    }
}
