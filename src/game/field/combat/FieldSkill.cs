using static Quorel.CElementData;

namespace Quorel;

/// <summary>What a fight needs to know of a skill, whether the player uses it or a monster.</summary>
public sealed class FieldSkill
{
    internal FieldSkill(int element, int power, int accuracy, int critical, int hits)
    {
        Element = (ELEMENT)element;
        Power = power;
        Accuracy = accuracy;
        Critical = critical;
        Hits = hits;
    }

    public ELEMENT Element { get; }

    public int Power { get; }

    /// <summary>Chance of each hit in percent.</summary>
    public int Accuracy { get; }

    /// <summary>Chance in percent.</summary>
    public int Critical { get; }

    /// <summary>How often it strikes: as often as its action does.</summary>
    public int Hits { get; }

    /// <summary>Defence doesn't help.</summary>
    public bool IsDirect { get; private init; }

    /// <summary>Which statuses the target loses: bad ones, good ones, all.</summary>
    public (bool Bad, bool Good, bool All) Ends { get; private init; }

    /// <summary>The statuses that each hit may give.</summary>
    public required (int Status, int Chance, int Power, int Count)[] Statuses { get; init; }

    public static FieldSkill OfMonster(int skill_id)
    {
        var row = CMonsterSkillData.GetData(skill_id);
        return new(row.mElement, row.mPower, row.mAccuracy, row.mCritical, HitsOf(MonsterAction(skill_id)))
        {
            Statuses =
            [
                (row.mAddStatus1, row.mAddStatusProb1, row.mAddStatusPower1, row.mAddStatusCount1),
                (row.mAddStatus2, row.mAddStatusProb2, row.mAddStatusPower2, row.mAddStatusCount2),
                (row.mAddStatus3, row.mAddStatusProb3, row.mAddStatusPower3, row.mAddStatusCount3),
            ],
        };
    }

    /// <summary>A skill of the player in the shape that he has.</summary>
    public static FieldSkill OfPlayer(int skill_id, bool is_kuacka, bool is_minigame_01)
    {
        var row = CActiveSkillData.GetData(skill_id);
        int hits = HitsOf(PlayerAction(skill_id, is_kuacka, is_minigame_01));
        return new(row.mElement, row.mPower, row.mAccuracy, row.mCritical, hits)
        {
            IsDirect = row.mIsDirect,
            Ends = (row.mIsContradictBad, row.mIsContradictGood, row.mIsContradictAll),
            Statuses =
            [
                (row.mAddStatus1, row.mAddStatusProb1, row.mAddStatusPower1, row.mAddStatusCount1),
                (row.mAddStatus2, row.mAddStatusProb2, row.mAddStatusPower2, row.mAddStatusCount2),
                (row.mAddStatus3, row.mAddStatusProb3, row.mAddStatusPower3, row.mAddStatusCount3),
            ],
        };
    }

    /// <summary>The action file by which monsters perform a skill.</summary>
    public static string? MonsterAction(int skill_id) =>
        CMonsterActionTimeData.GetData(CMonsterSkillData.GetData(skill_id).mSkillActionId).mResourcePath;

    /// <summary>The action file by which the player performs a skill. A duck only ever pecks.</summary>
    public static string? PlayerAction(int skill_id, bool is_kuacka, bool is_minigame_01)
    {
        if (is_kuacka) skill_id = CActiveSkillDefine.GetData((int)CActiveSkillDefine.ACTIVE_SKILL_ENUM.ENEMY_NORMAL).mSkillId01;
        var action = CCharacterActionTimeData.GetData(CActiveSkillData.GetData(skill_id).mSkillNormalActionId);
        return is_minigame_01 ? action.mResourcePath3 : is_kuacka ? action.mResourcePath2 : action.mResourcePath1;
    }

    /// <summary>What a blow takes before the target defends itself.</summary>
    /// <param name="luck">Around 1.</param>
    public float Strength(int attack_power, float luck) => Power * (luck * (attack_power / 2)) / 100;

    /// <summary>An action that isn't there can't strike, and what it wouldn't show must not happen.</summary>
    private static int HitsOf(string? action)
    {
        if (ActionManager.Peek(action) is { } data) return data.collisionDataCnt;
        SystemLog.OutputLogError($"The action of a skill isn't loaded: {action}");
        return 0;
    }
}
