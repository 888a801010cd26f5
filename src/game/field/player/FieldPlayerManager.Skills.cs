using static Quorel.CActiveSkillDefine;
using static Quorel.CAddStatusData;
using static Quorel.CFieldMinigameEnum;
using static Quorel.CSkillCategoryData;
using static Quorel.CSkillExtentTypeData;
using static Quorel.CSkillTargetData;
using static Quorel.DefineSpirit;

namespace Quorel;

/// <summary>The player's blows, and the skills of his spirits and of their link: decided at once, then performed.</summary>
public sealed partial class FieldPlayerManager
{
    /// <summary>Seconds after which a spirit is heard.</summary>
    private const float SpiritVoiceDelay = 0.5f;

    /// <summary>Strikes the enemy on the chosen hex; more steps left mean a harder blow.</summary>
    public void UseNormalAttackEnemySkill() => Strike(GetBlow(ACTIVE_SKILL_ENUM.ENEMY_NORMAL));

    /// <summary>Strikes the tree on the chosen hex, which may turn out to be none.</summary>
    public void UseNormalAttackTreeSkill()
    {
        int hex = mListSkillTargetHex[0];
        if (mTreeManager.GetTreeController(hex) is not { mIsMonster: true } tree)
        {
            Strike(GetBlow(ACTIVE_SKILL_ENUM.TREE_NORMAL));
            return;
        }
        mPlayerAvatarController.StartAvoidAnimation();
        tree.ChangeToMonster();
        mFieldPlayerParameter.mTreeCount++;
        CheckMissionTree();
        mStateManager!.SetNextState(PLAYER_STATE.SKILL_USE);
    }

    /// <summary>Uses the aimed skill of the chosen spirit, or one of its others, as chance will have it.</summary>
    public void UseSpiritSkill()
    {
        var spirit = mFieldPlayerParameter.mArraySpirit[(int)mSelectedSpiritType];
        int skill = SpiritFunctions.GetSkillIdRandom(spirit.mSpiritId, mSelectedSpiritType, spirit.mSkillLevel);
        // The skill that comes may cost more than the one that was chosen, and more than there is.
        mFieldPlayerParameter.mMana -= CActiveSkillData.GetData(skill).mUseMana;
        mUIFieldMenuController.SetManaNext(Math.Max(mFieldPlayerParameter.mMana, 0));
        if (mMinigameType == FIELD_MINIGAME_ENUM.NORMAL) ShowSpirit(spirit.mSpiritId);
        SetStateSkillUse(skill);
    }

    /// <summary>Performs a skill on the target hexes.</summary>
    public void SetStateSkillUse(int skill_id)
    {
        mUIFieldRingController.Object.IsActive = false;
        RemoveSkillTargetAndExtentEffect();
        mHexManager.ResetSelectedHex();
        UseSkill(skill_id);
        mCameraController.SetStateAction();
        mCameraController.JumpToTargetObject(mPlayerAvatarRoot);
        ResetHexState();
        mStateManager!.SetNextState(PLAYER_STATE.SKILL_USE);
    }

    /// <summary>Decides what a skill does to everybody on the target hexes at whom it aims, and begins to perform it.</summary>
    public void UseSkill(int skill_id)
    {
        var row = CActiveSkillData.GetData(skill_id);
        var category = (SKILL_CATEGORY)row.mSkillCategory;
        bool heals = category is SKILL_CATEGORY.HEAL or SKILL_CATEGORY.CURE_BAD_STATUS;
        bool hurts = category is SKILL_CATEGORY.DAMAGE or SKILL_CATEGORY.ABSORB;
        mListSkillTargetHex.RemoveAll(hex => !Qualifies(hex));
        var targets = new List<SceneObject>();
        List<bool> misses = [];
        foreach (int hex in mListSkillTargetHex)
        {
            if (!heals && !hurts) SystemLog.OutputLogError("スキル対象タイプが不正です.");
            if (mHexManager.IsPlayer(hex))
            {
                targets.Add(mPlayerAvatar);
                if (heals) HealedByActiveSkill(skill_id);
                else if (hurts) AttackedByActiveSkill(skill_id, GetAttackPower());
                misses = mListFlagMiss;
            }
            if (mHexManager.IsEnemy(hex) && mEnemyManager.GetEnemyController(hex) is { } enemy)
            {
                targets.Add(enemy.Object);
                if (heals) enemy.HealedByActiveSkill(skill_id, mHexIdAvatar);
                else if (hurts) Attack(enemy, skill_id);
                misses = enemy.mListFlagMiss;
            }
            if (mHexManager.IsTree(hex) && mTreeManager.GetTreeController(hex) is { } tree)
            {
                targets.Add(tree.Object);
                if (heals) tree.HealedByActiveSkill(skill_id);
                else if (hurts) Attack(tree, skill_id);
            }
        }
        mPlayerAvatarController.StartSkillAnimation(targets, skill_id, misses);
    }

    /// <summary>Waits for the end of the performance, and shows what it has brought.</summary>
    public void ProcessSkillUse()
    {
        if (!mPlayerAvatarController.IsIdle() || !mEnemyManager.IsIdleAll() || !mTreeManager.IsIdleAll()) return;
        if (mUIFieldItemGetController.GetListTaskItem().Count > 0)
        {
            SetStateItemGet();
            return;
        }
        mUIFieldMenuController.ResetButtonSpiritSelect();
        ProcessFinish();
    }

    /// <summary>Lets the link of the deck's spirits act once, at the beginning of a stage.</summary>
    public void SetStateLinkSkill()
    {
        int link = SpiritFunctions.GetSpiritLinkId(mFieldPlayerParameter.mArraySpirit);
        if (link < 0)
        {
            mFieldGameManager.SetStatePlayerPhase();
            return;
        }
        var skill = CPassiveSkillData.GetData(link);
        GiveStatus(skill.mAddStatus1, skill.mAddStatusPower1, skill.mAddStatusCount1);
        GiveStatus(skill.mAddStatus2, skill.mAddStatusPower2, skill.mAddStatusCount2);
        mFieldPlayerParameter.mIsLinkStartDanger = skill.mDyingFlag;
        GiveLink(skill.mLinkAddStatus1, skill.mLinkAddStatusPower1);
        GiveLink(skill.mLinkAddStatus2, skill.mLinkAddStatusPower2);
        mPlayerAvatarController.StartLinkSkillAnimation(
            CCharacterActionTimeData.GetData(skill.mSkillNormalActionId).mResourcePath1 ?? "");
        mStateManager!.SetNextState(PLAYER_STATE.LINK_SKILL);
    }

    /// <summary>A touch skips the performance.</summary>
    public void ProcessLinkSkill()
    {
        if (mPlayerAvatarController.IsIdle()) mFieldGameManager.SetStatePlayerPhase();
        else if (InputManager.IsClick(0)) mPlayerAvatarController.StartIdleAnimation();
    }

    /// <summary>What a villager who comes along can do; friends can do more.</summary>
    public static int GetVillagerSkillId(int character_id, int love_level)
    {
        if (love_level is >= 0 and < CCharacterData.SkillLevels) return CCharacterData.GetData(character_id).SkillAt(love_level);
        SystemLog.OutputLogError("村人のスキルレベルが不正です.");
        return -1;
    }

    /// <summary>The blow that the weapon's status and the steps left make of a row of blows and the six after it.</summary>
    private int GetBlow(ACTIVE_SKILL_ENUM plain)
    {
        int row = (int)plain;
        foreach (var status in Statuses)
        {
            if (status.mAddStatus == ADD_STATUS.ATTACK_UP) row = (int)plain + 1;
            else if (status.mAddStatus is >= ADD_STATUS.FIRE_WEAPON and <= ADD_STATUS.DARK_WEAPON)
                row = (int)plain + 2 + (status.mAddStatus - ADD_STATUS.FIRE_WEAPON);
        }
        var blows = CActiveSkillDefine.GetData(row);
        return mActionPoint switch
        {
            <= 1 => blows.mSkillId01,
            2 => blows.mSkillId02,
            3 => blows.mSkillId03,
            4 => blows.mSkillId04,
            5 => blows.mSkillId05,
            _ => blows.mSkillId06,
        };
    }

    private void Strike(int skill_id)
    {
        var skill = CActiveSkillData.GetData(skill_id);
        mSkillExtentType = (SKILL_EXTENT_TYPE)skill.mSkillExtentType;
        mSkillTargetType = (SKILL_TARGET)skill.mSkillTarget;
        mPlayerAvatarRootController.SetRotating(mHexManager.GetHexPosition(mListSkillTargetHex[0]));
        SetStateSkillUse(skill_id);
    }

    private void Attack(FieldEnemyController enemy, int skill_id)
    {
        int from = mSkillExtentType == SKILL_EXTENT_TYPE.ALL ? -1 : mHexIdAvatar;
        enemy.AttackedByActiveSkill(skill_id, GetAttackPower(), from, IsAddStatus(ADD_STATUS.KUACKA), IsMinigame01);
        if (enemy.mHp >= 1) return;
        mFieldPlayerParameter.mGoldGained += enemy.GetGold();
        mFieldPlayerParameter.mExpGained += enemy.GetExp();
        if (enemy.GetDropItemId() is >= 0 and int item) AddItem(item);
        var defeated = mFieldPlayerParameter.mDictionaryDefeatEnemy;
        defeated[enemy.GetEnemyId()] = defeated.GetValueOrDefault(enemy.GetEnemyId()) + 1;
        CheckMissionEnemy();
    }

    private void Attack(FieldTreeController tree, int skill_id)
    {
        tree.AttackedByActiveSkill(skill_id, GetAttackPower());
        if (tree.mHp >= 1) return;
        if (tree.GetDropItemId() is >= 0 and int item) AddItem(item);
        mFieldPlayerParameter.mTreeCount++;
        CheckMissionTree();
    }

    /// <summary>Lets the spirit appear over the player, who may turn away from under it.</summary>
    private void ShowSpirit(int spirit_id)
    {
        var look = CSpiritResourceData.GetData(CSpiritData.GetData(spirit_id).mSpiritResourceId);
        bool isHelp = mSelectedSpiritType == SPIRIT_SET_TYPE.SUPPORT;
        int effect = isHelp ? look.mSupportEffectResourceId : look.mAssaultEffectResourceId;
        if (PlayAt(mPlayerAvatarController, effect, (int)CEffectPointData.EFFECT_POINT.REFERENCE_ROOT) is { } spirit)
        {
            spirit.LocalPosition = Vector3.UnitY * 2;
            spirit.SetParent(Object, keepWorld: true);
            spirit.LocalRotation = Quaternion.Identity;
        }
        SoundManager.PlaySE(CSoundSeResourceData.GetData(look.mSeResourceId).mResourcePath, delay: SpiritVoiceDelay);
    }

    private void GiveStatus(int status, int power, int count)
    {
        if (status != (int)ADD_STATUS.NORMAL) CheckAddStatus((ADD_STATUS)status, 100, power, count);
    }

    private void GiveLink(int status, int power)
    {
        if (status <= 0) return;
        FieldPlayerAddStatusLinkParameter link = new()
        {
            mAddStatusLink = (CAddStatusLinkData.ADD_STATUS_LINK)status, mPower = power,
        };
        mFieldPlayerParameter.mListAddStatusLink.Add(link);
        if (!mFieldPlayerParameter.mIsLinkStartDanger) ShowLink(link);
    }
}
