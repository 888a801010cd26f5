/*
 * Fills the story side of a page for one villager. Show picks the story text first, then shows the
 * friendship if the player has an entry of level zero or higher. The skill follows from the
 * friendship level, so it is looked up last. Show can be called again for another villager, as it
 * sets the visibility of both blocks anew each time.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>The side of a villager's page with the story so far, the friendship and what the villager is good at.</summary>
public sealed class UINpcExplainController : UIWindowController
{
    [Child("Explain/Text_Explain")] private readonly Text mTextExplain = null!;
    [Child("Love")] private readonly SceneObject mTransformLove = null!;
    [Child("Love/Text_Love")] private readonly Text mTextLoveLevel = null!;
    [Child("Love/Text_Relation")] private readonly Text mTextRelation = null!;
    [Child("Love/Gauge/Gauge_Love")] private readonly Image mImageGaugeLove = null!;
    [Child("Love/Gauge/Text_ExperiencePoint")] private readonly Text mTextExperiencePoint = null!;
    [Child("Skill")] private readonly SceneObject mTransformSkill = null!;
    [Child("Skill/Text_Title", Text = UI_TEXT_SKILL)] private readonly Text mTextTitleSkill = null!;
    [Child("Skill/Text_SkillName")] private readonly Text mTextSkill = null!;
    [Child("Skill/Icons/Icon_Itemcategory_", Count = 2)] private readonly Image[] mImageSkill = null!;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public override void Initialize()
    {
        base.Initialize();
        // This appends to the title that the attribute sets, so a second call would add the suffix
        // twice.
        mTextTitleSkill.Value += UIManager.GetCommonUIText(ID_UI_TEXT_0001003);
    }

    public void Show(int character_id)
    {
        mTextExplain.Value = StoryOf(CCharacterData.GetData(character_id).mCharacterExplainTextId);
        bool isFond = Player.GetDictionaryLoveParam().TryGetValue(character_id, out var love) && love.mLevel >= 0;
        mTransformLove.IsActive = isFond;
        // Hidden first, because the villager shown before may have had a skill and the next lines
        // can leave without showing one.
        mTransformSkill.IsActive = false;
        if (!isFond) return;
        ShowLove(love);
        int skill = CCharacterData.GetData(character_id).SkillAt(love.GetLovelityLevel());
        if (skill >= 0) ShowSkill(skill, love.GetLovelityLevel());
    }

    /// <summary>The last part that the player has lived to see; before the first one, that one masked.</summary>
    private static string StoryOf(int explain)
    {
        if (CCharacterExplainText.GetData(explain) is not { } parts) return "";
        string? first = null, last = null;
        foreach (var part in parts.m_data.Values)
        {
            first ??= part.mCharacterExplain;
            var quest = Player.GetQuestParamById(part.mSTART_QUEST_ID);
            if (quest.mStatus == QUEST_STATUS.QUEST_DISABLE) continue;
            // The loop goes on past parts not yet reached, so the last reached one in table order
            // wins. With A and B reached and C not, B is shown; with none reached, A is shown
            // masked.
            if (quest.IsPast(part.mQUEST_PROGRESS)) last = part.mCharacterExplain;
        }
        return (last is null ? UIManager.ConvertTextQuestionMark(UIManager.ConvertTagText(first)) : UIManager.ConvertTagText(last)) ?? "";
    }

    private void ShowLove(PlayerLoveParameter love)
    {
        int level = love.GetLovelityLevel();
        int need = CCharacterLovelityData.GetData(level).mLovelityNeedExp;
        bool isHighest = level >= Player.GetLovelityMaxLevel();
        mTextLoveLevel.Value = level.ToString();
        mTextRelation.Value = Names.Friendship(level) ?? "";
        // With 20 of 50 points the gauge stands at 0.4 and the text counts 30 left. The cast
        // avoids whole-number division, and a need of zero or less fills the gauge instead of
        // dividing by it.
        mImageGaugeLove.Fill = isHighest || need <= 0 ? 1 : (float)love.mExp / need;
        mTextExperiencePoint.Value = isHighest
            ? UIManager.GetCommonUIText(ID_UI_TEXT_0004005) : UIManager.GetCommonUIText(ID_UI_TEXT_0000008) + (need - love.mExp);
    }

    /// <summary>Names the skill, with the one or two kinds of things that it finds; without one it is about gold.</summary>
    private void ShowSkill(int skill, int level)
    {
        mTransformSkill.IsActive = true;
        var row = CVillagersSkillData.GetData(skill);
        // The number shown is one above the friendship level, so level 3 reads as 4.
        mTextSkill.Value = $"{CVillagersSkillNameText.GetData(row.mVillagersSkillIdNameId).mCharacterSKillName} "
            + $"{UIManager.GetCommonUIText(UI_TEXT_LEVEL)}{level + 1}";
        // CategoryOf gives null for a negative category, and the coin takes its place.
        mImageSkill[0].Show(CategoryOf(row.mItemCategory1)
            ?? UIManager.AtlasManager.GetSpriteFromCommonAtlas(CUiCommonAtlasData.ICON_COMMON.SPRITE_COIN));
        mImageSkill[1].Object.IsActive = row.mItemCategory2 >= 0;
        if (row.mItemCategory2 >= 0) mImageSkill[1].Show(CategoryOf(row.mItemCategory2));
    }

    private static Sprite? CategoryOf(int category) =>
        category < 0 ? null : UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(CItemCategoryData.GetData(category).mAtlasName);
}
