/*
 * Shows one spirit with its picture, story, skills and link partners on two tabs, and opens side
 * windows for its talks and its picture. SetStatus stores the id in mSpiritId, which the helpers
 * and side windows read, then fills the page and asks for the large picture; OnStep puts that in
 * place once loading has ended. While a side window is open, mIsOtherUI halts OnStep, the base
 * step included, until the shared Close callback clears it.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>
/// The page of a spirit: its picture, its story with a secret that only those learn who have raised it, its skills and friends,
/// and the talks that were overheard.
/// </summary>
[Child("Right/Spirit/Under/Toggle_01/Text_Button", Text = UI_TEXT_PICTURE_BOOK_SKILL)]
[Child("Right/Spirit/Under/Toggle_02/Text_Button", Text = UI_TEXT_PICTURE_BOOK_DESCRIPTION)]
[Child("Right/Spirit/ExplainPage/Secret/Text_Title", Text = UI_TEXT_PICTURE_BOOK_SECRET)]
public sealed class UIPictureBookContentSpiritController : UIPictureBookContentControllerBase
{
    [Child("Left/Icon_Spirit")] private readonly Image mImageIconSpirit = null!;
    [Child("Left/Button_Mode", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerMode = null!;
    [Child("Left/Button_Talk", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerTalk = null!;
    [Child("Right/Spirit/ExplainPage/Text_Explain")] private readonly Text mTextDescriptionSpirit = null!;
    [Child("Right/Spirit/ExplainPage/Secret/Text_Secret")] private readonly Text mTextDescriptionSpiritSecret = null!;
    [Child("Right/Spirit/StatusPage/Rune_Assult")] private readonly UIPictureBookRuneController mAssaultSkill = null!;
    [Child("Right/Spirit/StatusPage/Rune_Support")] private readonly UIPictureBookRuneController mSupportSkill = null!;
    [Child("Right/Spirit/StatusPage/Rune_Link")] private readonly UIPictureBookRuneController mLinkSkill = null!;
    [Child("Right/Spirit/StatusPage/Rune_Link/Icon_", Count = 3)] private readonly SceneObject[] mLinkSpiritIcons = null!;
    [Child("Right/Spirit/Under/Toggle_01", Sound = COMMON_SE_PAGE)] private readonly UIToggleController mToggleSkill = null!;
    [Child("Right/Spirit/Under/Toggle_02", Sound = COMMON_SE_PAGE)] private readonly UIToggleController mToggleExplain = null!;

    private int mSpiritId;
    /// <summary>
    /// True once the picture of mSpiritId is in place; SetStatus resets it, so OnStep sets each new
    /// picture only once.
    /// </summary>
    private bool mIsLoadEnd;

    /// <summary>Another window lies over the page.</summary>
    private bool mIsOtherUI;

    protected override PICTURE_BOOK Book => PICTURE_BOOK.SPIRIT;

    public override void Initialize()
    {
        base.Initialize();
        mButtonControllerMode.SetListenerOnClick(Open2DWatch);
        mButtonControllerTalk.SetListenerOnClick(OpenSpiritTalk);
        // ShowTab reads this toggle itself and derives either tab from it, so the argument is
        // ignored and the other toggle needs no listener.
        mToggleSkill.SetListenerOnClick(_ => ShowTab());
    }

    protected override void Open()
    {
        // The page opens on the story. SetStatus leaves the toggles alone and only reads them
        // through ShowTab.
        mToggleSkill.SetOn(false);
        mToggleExplain.SetOn(true);
    }

    protected override void SetStatus(int id)
    {
        mSpiritId = id;
        var spirit = CSpiritData.GetData(id);
        ShowTab();
        mImageIconCategory.Show(UIManager.AtlasManager.GetElementCategoryIcon(spirit.mElementMain));
        string? title = CSpiritTitleText.GetData(spirit.mSpiritTitleId).mSpiritTitle;
        // In English the title and the name stand on two lines, in other languages on one with a
        // space between.
        mTextName.Value = $"{title}{(GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN ? '\n' : ' ')}{Names.Spirit(id)}";
        mTextNameSub.Value = $"{UIManager.GetCommonUIText(UI_TEXT_COST_01)} {spirit.mCost}";
        // The old picture goes first; otherwise it would stand beside the new spirit's texts until
        // loading ends.
        mImageIconSpirit.Show(null);
        mIsLoadEnd = false;
        UIManager.LoadSpriteSpiritImage(id);

        var texts = CSpiritDescriptionText.GetData(spirit.mSpiritDescriptionId);
        string? secret = UIManager.ConvertTagText(texts.mSpiritSecret);
        mTextDescriptionSpirit.Value = UIManager.ConvertTagText(texts.mSpiritDescription) ?? "";
        mTextDescriptionSpiritSecret.Value = (KnowsSecret(id) ? secret : UIManager.ConvertTextQuestionMark(secret)) ?? "";
        SetSkill(mAssaultSkill, DefineSpirit.SPIRIT_SET_TYPE.ASSAULT_01);
        SetSkill(mSupportSkill, DefineSpirit.SPIRIT_SET_TYPE.SUPPORT);
        SetLink(SpiritFunctions.GetSpiritLinkId(id));
        // The button works only if the player has checked at least one of the spirit's talks.
        mButtonControllerTalk.SetInteractable(SpiritFunctions.GetListSpiritTalkId(id).Exists(Player.IsSpiritTalkChecked));

        // Reset before the replay check, since OpenSpiritTalk may set it again. A pending replay
        // opens the talk list at once; flag and id are then cleared and saved, so the next page
        // shown doesn't open it again.
        mIsOtherUI = false;
        if (!Player.IsReplaySpiritTalk()) return;
        OpenSpiritTalk();
        Player.SetReplaySpiritTalkFlag(false);
        Player.SetReplaySpiritId(-1);
        Player.SavePlayerData();
    }

    protected override void OnStep()
    {
        if (mIsOtherUI) return;
        base.OnStep();
        if (mIsLoadEnd || !ResourceLoader.IsEndAll()) return;
        mIsLoadEnd = true;
        mImageIconSpirit.ShowMasked(UIManager.GetSpriteSpiritImage(mSpiritId), UIManager.GetTextureAlphaSpiritImage(mSpiritId));
    }

    /// <summary>Whether the player has raised the spirit to the end of this form, or beyond it.</summary>
    private static bool KnowsSecret(int spirit)
    {
        // A negative result means that the player has no such form. For a spirit of evolution
        // level 1, owning a form of level 2 is enough, as 2 > 1; owning the level 1 form itself
        // counts only once its own level has reached its maximum.
        int owned = Player.CheckEvolutionAfterSpiritHave(spirit);
        return owned >= 0 && (CSpiritData.GetData(owned).mEvoLevel > CSpiritData.GetData(spirit).mEvoLevel
            || Player.GetSpiritParameter(owned).mLevel >= SpiritFunctions.GetSpiritLevelMax(owned));
    }

    private void ShowTab() =>
        mAnimator.Play("UI_PictureBook_Content_Controller_Spirit" + (mToggleSkill.IsOn() ? "Skill" : "Explain"), 0, 0);

    private void SetSkill(UIPictureBookRuneController rune, DefineSpirit.SPIRIT_SET_TYPE type)
    {
        // Takes the spirit from mSpiritId, so SetStatus must have stored it before.
        var skill = CActiveSkillData.GetData(SpiritFunctions.GetSkillId(mSpiritId, type, 1));
        rune.Set(CActiveSkillNameText.GetData(skill.mSkillNameId).mSkillName,
            CActiveSkillDescriptionText.GetData(skill.mSkillDescriptionId).mSkillDescription);
    }

    private void SetLink(int link_id)
    {
        // A negative id means there is no link. One text then fills both name and explanation, and
        // the icons are hidden, as an earlier spirit may have left them on.
        if (link_id < 0)
        {
            string none = UIManager.GetCommonUIText(ID_UI_TEXT_0001011);
            mLinkSkill.Set(none, none);
            foreach (var icon in mLinkSpiritIcons) icon.IsActive = false;
            return;
        }
        var link = CSpiritLinkData.GetData(link_id);
        var skill = CPassiveSkillData.GetData(link.mPassiveSkill);
        mLinkSkill.Set(CPassiveSkillNameText.GetData(skill.mSkillNameId).mSkillName,
            CPassiveSkillDescriptionText.GetData(skill.mSkillDescriptionId).mSkillDescription);
        // The order matches the three icons; a negative partner just hides its icon.
        int[] partners = [link.mLinkSpiritId1, link.mLinkSpiritId2, link.mLinkSpiritId3];
        for (int i = 0; i < partners.Length; i++) SetPartner(mLinkSpiritIcons[i], partners[i]);
    }

    /// <summary>Shows a partner as the player has it, or as something unknown.</summary>
    private void SetPartner(SceneObject place, int spirit)
    {
        place.IsActive = spirit >= 0;
        if (spirit < 0) return;
        var icon = UIButtonSpiritIconController.In(place);
        icon.SetStatusEnable(false);
        bool isDiscovered = Player.IsDiscovered(PICTURE_BOOK.SPIRIT, spirit);
        int owned = isDiscovered ? Player.CheckEvolutionAfterSpiritHave(spirit) : -1;
        // If partner 12 is discovered and the player owns its later form 13, the icon shows 13 and
        // a click jumps there. If 12 is undiscovered, owned stays -1 and 12 is shown as unknown.
        int shown = owned >= 0 ? owned : spirit;
        icon.SetStatus(shown);
        if (!isDiscovered) icon.SetUnknown();
        // An unknown partner gets no click, nor does one whose shown form is the spirit of this
        // page, as the jump would lead back here.
        icon.SetFuncButtonIconSpirit(isDiscovered && shown != mSpiritId ? () => Jump(PICTURE_BOOK.SPIRIT, shown) : null);
    }

    private void OpenSpiritTalk()
    {
        if (UIManager.Open<UIQuestEventListManager>()?.GetUIQuestEventListController() is not { } list) return;
        // Set only once the window and its controller are there; without them no close callback
        // would clear it, and the page would stay halted.
        mIsOtherUI = true;
        list.SetSpiritTalk(mSpiritId);
        list.SetCloseFunc(() => Close(DefineUI.UI_CALL_DEFINITION.EVENT_LIST));
    }

    private void Open2DWatch()
    {
        if (UIManager.Open<UI2DWatchManager>()?.GetUI2DWatchController() is not { } viewer) return;
        mIsOtherUI = true;
        viewer.SetSpiritImage(mSpiritId);
        viewer.SetButtonFunction(() => Close(DefineUI.UI_CALL_DEFINITION.WATCH_2D));
    }

    private void Close(DefineUI.UI_CALL_DEFINITION window)
    {
        // Lets OnStep go on, which also puts in the picture if it was still outstanding when the
        // side window opened.
        mIsOtherUI = false;
        UIManager.Close(window);
        SoundManager.PlaySE(COMMON_SE_CANCEL);
    }
}
