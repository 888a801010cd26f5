/*
 * Writes a companion's name, skill and vitality into a panel. SetCharacter fills in what belongs
 * to the villager and forgets the values shown before. ShowVitality then gets the current numbers
 * again and again, and rewrites a text only when its values have changed. SetCharacter has to come
 * first, because it supplies the maximum against which the vitality is shown.
 * UIPartyStatusMiniController and UIWorldPartyDeckController both use it in this way.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>What a companion can do on a stage, and how much vitality is left for it.</summary>
[Template(UIPartyStatusMiniController.Template)]
public sealed class UICompanionStatusController : UIWindowController
{
    [Child("Name/Text_VillagerName")] private readonly Text mTextCharaName = null!;
    [Child("Skill/Text_SkillName")] private readonly Text mTextCharaSkillSingle = null!;
    [Child("Skill/Text_SkillName/Icon_Itemcategory")] private readonly Image mImageCharaSkillSingle = null!;
    [Child("Skill/Text_SkillName_Two")] private readonly Text mTextCharaSkillDual = null!;
    [Child("Skill/Text_SkillName_Two/Icon_Itemcategory_01")] private readonly Image mImageCharaSkillDualFirst = null!;
    [Child("Skill/Text_SkillName_Two/Icon_Itemcategory_02")] private readonly Image mImageCharaSkillDualSecond = null!;
    [Child("Vitality/Text_Number")] private readonly Text mTextCharaVit = null!;
    [Child("Vitality/Sprite_VitalityGaugeBase/Gauge_Vitality")] private readonly Image mImageGaugeVitality = null!;
    [Child("Vitality/Sprite_VitalityGaugeBase/Text_Time")] private readonly Text mTextCharaVitTime = null!;

    private int character, max;

    /// <summary>What is shown now.</summary>
    private (int Vitality, int Cost) shownVitality;
    private long shownTime;

    public void SetCharacter(int character_id)
    {
        var row = CCharacterData.GetData(character_id);
        character = character_id;
        max = row.mVitality;
        // The remaining time is never below 0, and vitality isn't normally either, so -1 makes the
        // next ShowVitality write everything, even if the new villager has the same numbers as the
        // last.
        shownVitality = (-1, -1);
        shownTime = -1;
        mTextCharaName.Value = UIManager.ConvertTagText(Names.Character(character_id)) ?? "";
        var love = PlayerManager.GetPlayerDataManager()!.GetLoveParam(character_id);
        // The level is shown one higher than it is stored: 0 appears as 1.
        SetSkill(row.SkillAt(love.GetLovelityLevel()), love.mLevel + 1);
    }

    /// <summary>Shows the companion's vitality; to be called every frame.</summary>
    /// <param name="cost">What the stage takes. Less than that is shown in red.</param>
    public void ShowVitality(in PlayerLoveParameter love, int cost)
    {
        // The cost is compared along with the vitality because the colour depends on both.
        if ((love.mVitality, cost) != shownVitality)
        {
            shownVitality = (love.mVitality, cost);
            string slash = $" {UIManager.GetCommonUIText(ID_UI_TEXT_0001001)} ";
            // With 3 of 10 left and a cost of 5, the 3 is red and the gauge stands at 0.3; at a
            // cost of 3 it isn't red, as the vitality just suffices.
            mTextCharaVit.Value = love.mVitality < cost
                ? $"<color=red>{love.mVitality}</color>{slash}{max}" : $"{love.mVitality}{slash}{max}";
            // Without the cast the division would be in whole numbers and give 0 for anything
            // below the maximum. A maximum of 0 leaves the gauge empty.
            mImageGaugeVitality.Fill = max > 0 ? (float)love.mVitality / max : 0;
        }
        long next = love.mVitalityRecoverTimeBase + DefineCommon.VITALITY_RECOVER_TIME;
        // A negative base gives 0, and so does an end that has passed. If the recovery time were
        // 600, a base of 1000 and a clock at 1450 would leave 150, written as 02 and 30 with the
        // separator between them.
        long left = love.mVitalityRecoverTimeBase < 0 ? 0 : Math.Max(0, next - ServerInfoManager.Instance.present_utime);
        if (left == shownTime) return;
        shownTime = left;
        mTextCharaVitTime.Value = $"{left / 60:00}{UIManager.GetCommonUIText(ID_UI_TEXT_0001002)}{left % 60:00}";
    }

    /// <summary>Shows a skill with the kinds of things that it finds; one that finds none is about gold.</summary>
    private void SetSkill(int skill_id, int level)
    {
        // For a negative id an error is logged, both skill texts are hidden, and the method
        // returns before the name is looked up.
        bool isKnown = skill_id >= 0;
        if (!isKnown) SystemLog.OutputLogError("村人スキルが不定です.");
        var skill = isKnown ? CVillagersSkillData.GetData(skill_id) : default;
        // Two pictures need both categories. A skill with only one must have it in mItemCategory1,
        // since the single picture looks at nothing else and otherwise shows the coin.
        bool isDual = isKnown && skill.mItemCategory1 >= 0 && skill.mItemCategory2 >= 0;
        mTextCharaSkillSingle.Object.IsActive = isKnown && !isDual;
        mTextCharaSkillDual.Object.IsActive = isDual;
        if (!isKnown) return;
        string? name = CVillagersSkillNameText.GetData(skill.mVillagersSkillIdNameId).mCharacterSKillName;
        // Both texts get the same words; which of them is seen has been settled above.
        mTextCharaSkillSingle.Value = mTextCharaSkillDual.Value = $"{name} {UIManager.GetCommonUIText(UI_TEXT_LEVEL)}{level}";
        var atlases = UIManager.AtlasManager;
        if (isDual)
        {
            ShowCategory(mImageCharaSkillDualFirst, skill.mItemCategory1);
            ShowCategory(mImageCharaSkillDualSecond, skill.mItemCategory2);
        }
        else if (skill.mItemCategory1 >= 0)
        {
            ShowCategory(mImageCharaSkillSingle, skill.mItemCategory1);
        }
        else
        {
            mImageCharaSkillSingle.Show(
                atlases.GetSpriteFromCommonAtlas(CUiCommonAtlasData.ICON_COMMON.SPRITE_COIN), atlases.GetCommonAtlasMaterial());
        }

        void ShowCategory(Image image, int category) => image.Show(
            atlases.GetSpriteFromEtcAtlasByName(CItemCategoryData.GetData(category).mAtlasName), atlases.GetEtcIconMaterial());
    }
}
