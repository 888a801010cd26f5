using static Quorel.CElementData;
using static Quorel.CSkillExtentTypeData;
using static Quorel.DefineSpirit;

namespace Quorel;

/// <content>What spirits do in a stage: their skills, and what those need to be seen and heard.</content>
public static partial class SpiritFunctions
{
    /// <summary>The three skills of which a spirit uses one in a slot; zeros for a skill level that there isn't.</summary>
    public static int[] GetArraySkillId(int spirit_id, SPIRIT_SET_TYPE spirit_type, int skill_level)
    {
        var s = CSpiritSkillData.GetData(CSpiritData.GetData(spirit_id).mSpiritSkillId);
        switch (skill_level, spirit_type == SPIRIT_SET_TYPE.SUPPORT)
        {
            case (1, false): return [s.mAssaultLv1_01, s.mAssaultLv1_02, s.mAssaultLv1_03];
            case (2, false): return [s.mAssaultLv2_01, s.mAssaultLv2_02, s.mAssaultLv2_03];
            case (3, false): return [s.mAssaultLv3_01, s.mAssaultLv3_02, s.mAssaultLv3_03];
            case (4, false): return [s.mAssaultLv4_01, s.mAssaultLv4_02, s.mAssaultLv4_03];
            case (5, false): return [s.mAssaultLv5_01, s.mAssaultLv5_02, s.mAssaultLv5_03];
            case (1, true): return [s.mSupportLv1_01, s.mSupportLv1_02, s.mSupportLv1_03];
            case (2, true): return [s.mSupportLv2_01, s.mSupportLv2_02, s.mSupportLv2_03];
            case (3, true): return [s.mSupportLv3_01, s.mSupportLv3_02, s.mSupportLv3_03];
            case (4, true): return [s.mSupportLv4_01, s.mSupportLv4_02, s.mSupportLv4_03];
            case (5, true): return [s.mSupportLv5_01, s.mSupportLv5_02, s.mSupportLv5_03];
            default:
                SystemLog.OutputLogError("スキルレベルの指定が不正です.");
                return [0, 0, 0];
        }
    }

    /// <summary>The skill that windows show for a spirit.</summary>
    public static int GetSkillId(int spirit_id, SPIRIT_SET_TYPE spirit_type, int skill_level) =>
        GetArraySkillId(spirit_id, spirit_type, skill_level)[0];

    /// <summary>The skill that a spirit uses this time, by its chances.</summary>
    public static int GetSkillIdRandom(int spirit_id, SPIRIT_SET_TYPE spirit_type, int skill_level)
    {
        int draw = Dice.Range(0, 100);
        var spirit = CSpiritData.GetData(spirit_id);
        var (first, second) = spirit_type == SPIRIT_SET_TYPE.SUPPORT
            ? (spirit.mSupportSkillProb, spirit.mSupportSkillProb2)
            : (spirit.mAssaultSkillProb, spirit.mAssaultSkillProb2);
        return GetArraySkillId(spirit_id, spirit_type, skill_level)[draw < first ? 0 : draw < first + second ? 1 : 2];
    }

    /// <summary>Asks for what a spirit shows and sounds like in its slot.</summary>
    public static void LoadSpiritResources(int spirit_id, SPIRIT_SET_TYPE spirit_type)
    {
        if (spirit_type is < SPIRIT_SET_TYPE.ASSAULT_01 or > SPIRIT_SET_TYPE.SUPPORT)
        {
            SystemLog.OutputLogError("精霊タイプが不定です.");
            return;
        }
        var resource = CSpiritResourceData.GetData(CSpiritData.GetData(spirit_id).mSpiritResourceId);
        EffectResourceManager.Load(
            spirit_type == SPIRIT_SET_TYPE.SUPPORT ? resource.mSupportEffectResourceId : resource.mAssaultEffectResourceId);
        SoundResourceManager.Load(CSoundSeResourceData.GetData(resource.mSeResourceId).mResourcePath);
    }

    /// <summary>Asks for the player's actions with the skills of a spirit.</summary>
    public static void LoadSkillAction(int spirit_id, SPIRIT_SET_TYPE spirit_type, int skill_level)
    {
        int[] skills = GetArraySkillId(spirit_id, spirit_type, skill_level);
        for (int i = 0; i < skills.Length; i++)
        {
            if (i > 0 && skills[i] < 1) continue;
            int action = CActiveSkillData.GetData(skills[i]).mSkillNormalActionId;
            ActionManager.Load(CCharacterActionTimeData.GetData(action).mResourcePath1);
        }
    }

    /// <summary>The effect that shows the area of a skill on the board; null for a skill without one.</summary>
    public static string? GetSkillExtentEffectPath(int skill_id)
    {
        var skill = CActiveSkillData.GetData(skill_id);
        var type = (SKILL_EXTENT_TYPE)skill.mSkillExtentType;
        if (type is SKILL_EXTENT_TYPE.USER or SKILL_EXTENT_TYPE.SINGLE or SKILL_EXTENT_TYPE.ALL && skill.mRange <= 7) return null;
        var extent = CSkillExtentTypeData.GetData(skill.mSkillExtentType);
        int effect = extent.EffectAt(skill.mRange);
        if (skill.mRange is < 1 or > 7) SystemLog.OutputLogError("スキルの射程が不正です.");
        else if (!extent.HasEffects) SystemLog.OutputLogError("スキル範囲の指定が不正です.");
        else if (effect < 0) SystemLog.OutputLogError("スキル範囲エフェクトが存在しないような, 範囲種類と射程の組み合わせです.");
        else return CEffectResourceData.GetData(effect).mResourcePath;
        return null;
    }

    /// <inheritdoc cref="GetSkillExtentEffectPath(int)"/>
    public static string? GetSkillExtentEffectPath(int spirit_id, SPIRIT_SET_TYPE spirit_type, int skill_level) =>
        GetSkillExtentEffectPath(GetSkillId(spirit_id, spirit_type, skill_level));

    /// <summary>How far a skill reaches, for windows.</summary>
    public static string GetSkillRange(int skill_id)
    {
        var skill = CActiveSkillData.GetData(skill_id);
        return skill.mSkillExtentType == (int)SKILL_EXTENT_TYPE.ALL
            ? UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_SPIRIT_SKILL_RANGE_INFINITY)
            : skill.mRange.ToString();
    }

    /// <summary>Whether an element strikes another one hard.</summary>
    public static bool IsWeakPoint(ELEMENT attack_element, ELEMENT defence_element)
    {
        switch (defence_element)
        {
            case ELEMENT.NORMAL: return false;
            case ELEMENT.FIRE: return attack_element == ELEMENT.WATER;
            case ELEMENT.WATER: return attack_element == ELEMENT.WIND;
            case ELEMENT.WIND: return attack_element == ELEMENT.FIRE;
            case ELEMENT.LIGHT: return attack_element == ELEMENT.DARK;
            case ELEMENT.DARK: return attack_element == ELEMENT.LIGHT;
            default:
                SystemLog.OutputLogError("攻撃属性が不定です.");
                return false;
        }
    }
}
