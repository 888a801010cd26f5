/*
 * Draws one place of the deck and decides whether it can be touched. SetFuncButtonClick has to
 * come before SetSpiritParam, because the spirit type it stores takes part in finding the skill.
 * CheckSkillEnable then compares the mana with that skill's cost and keeps the answer, which
 * SetEnable reads later.
 */
using static Quorel.DefineSpirit;

namespace Quorel;

/// <summary>A spirit of the deck as a button, with what its skill costs.</summary>
public sealed class UIFieldMenuSpiritController : UIWindowController
{
    private const string State = "UI_Field_Menu_Spirit_Controller_Blue";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button_Sprite", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerSpirit = null!;
    [Child("Button_Sprite/MaskSpirit/Icon_Spirit")] private readonly Image mImageIconSpirit = null!;
    [Child("Icon_StatusCategory")] private readonly Image mImageIconElement = null!;
    [Child("Button_Sprite/Icon_FrameRarity")] private readonly Image mImageIconFrame = null!;
    [Child("Button_Sprite/Link_Icon")] private readonly SceneObject mLinkIconObject = null!;
    [Child("Button_Sprite/Free")] private readonly SceneObject free = null!;
    [Child("Point/Text_Point")] private readonly Text mTextPoint = null!;
    private Colour mTextPointDefaultColor;
    private SPIRIT_SET_TYPE mSpiritType;
    private PlayerSpiritParameter mSpiritParam;
    private CActiveSkillData.SActiveSkillData mSkillData;
    private bool mIsSkillEnable;

    public override void Initialize()
    {
        base.Initialize();
        // A negative id stands for an empty place. Without this the field would start at 0, which
        // SetSpiritParam takes for a spirit.
        mSpiritParam.mSpiritId = -1;
        // Has to be read before CheckSkillEnable first recolours the text, or the way back to the
        // normal colour is lost.
        mTextPointDefaultColor = mTextPoint.Colour;
        mButtonControllerSpirit.SetInteractable(false);
    }

    public void SetFuncButtonClick(SPIRIT_SET_TYPE spirit_type, Action action)
    {
        mSpiritType = spirit_type;
        mButtonControllerSpirit.SetListenerOnClick(action);
    }

    public void SetSpiritParam(PlayerSpiritParameter spirit_param, bool is_link)
    {
        mSpiritParam = spirit_param;
        int spirit = spirit_param.mSpiritId;
        bool isThere = spirit >= 0;
        free.IsActive = !isThere;
        mTextPoint.Object.Parent!.IsActive = isThere;
        mImageIconElement.Object.IsActive = isThere;
        mLinkIconObject.IsActive = isThere && is_link;
        // Both pictures are cleared before the early return, so an emptied place doesn't keep the
        // last spirit's face and frame. A spirit with a negative resource id also stays without a
        // face.
        mImageIconSpirit.Show(null);
        mImageIconFrame.Show(null);
        if (!isThere)
        {
            mButtonControllerSpirit.SetInteractable(false);
            return;
        }
        var data = CSpiritData.GetData(spirit);
        mSkillData = CActiveSkillData.GetData(SpiritFunctions.GetSkillId(spirit, mSpiritType, spirit_param.mSkillLevel));
        var atlases = UIManager.AtlasManager;
        if (data.mSpiritResourceId >= 0)
            mImageIconSpirit.Show(atlases.GetSpiritIcon(spirit), atlases.GetSpiritIconMaterial(spirit));
        mImageIconElement.Show(atlases.GetElementCategoryIcon(data.mElementMain));
        mImageIconFrame.Show(atlases.GetSpiritRankFrameGauge(spirit));
        mTextPoint.Value = mSkillData.mUseMana.ToString();
    }

    /// <summary>Shows whether so much mana is enough for the skill.</summary>
    public void CheckSkillEnable(int mana)
    {
        // The cost itself is enough: a skill for 3 can be used with 3 mana, not with 2. This
        // changes only the colour and the stored answer; the button waits for SetEnable.
        mIsSkillEnable = mana >= mSkillData.mUseMana;
        mTextPoint.Colour = mIsSkillEnable ? mTextPointDefaultColor : DefineColor.COMMON_NOT_ENOUGH;
    }

    /// <summary>Lets the button be touched if there is a spirit with enough mana for its skill.</summary>
    public void SetEnable(bool b)
    {
        // Switching on relies on the answer from the last CheckSkillEnable, so the mana must be
        // passed on first.
        if (!b) mButtonControllerSpirit.SetInteractable(false);
        else if (mSpiritParam.mSpiritId >= 1 && mIsSkillEnable) mButtonControllerSpirit.SetInteractable(true);
    }

    public void SetSelected(bool b) => mAnimator.Play(b ? State + "_Up" : State, 0, 0);
}
