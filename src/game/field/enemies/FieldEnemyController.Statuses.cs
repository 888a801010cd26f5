using static Quorel.CAddStatusData;
using static Quorel.CEffectPointData;

namespace Quorel;

/// <summary>The enemy's statuses, and how it shows, hit by hit, what has been done to it.</summary>
public sealed partial class FieldEnemyController
{
    private UIEnemyGaugeController mUIEnemyGaugeController = null!;

    /// <summary>The hit points that the gauge shows: they follow the hits that are seen.</summary>
    private int mHpGauge;

    /// <summary>Whether a kind of enemy never gets a status.</summary>
    public static bool IsAddStatusResisted(ADD_STATUS add_status, int resistance_type_id)
    {
        if (resistance_type_id < 0) return false;
        var type = CAddStatusResistanceTypeData.GetData(resistance_type_id);
        return ((ReadOnlySpan<int>)
        [
            type.mResistedStatus01, type.mResistedStatus02, type.mResistedStatus03, type.mResistedStatus04, type.mResistedStatus05,
            type.mResistedStatus06, type.mResistedStatus07, type.mResistedStatus08, type.mResistedStatus09, type.mResistedStatus10,
        ]).Contains((int)add_status);
    }

    /// <summary>Perhaps gives the enemy a status.</summary>
    /// <param name="probability">In percent.</param>
    /// <param name="count">Phases.</param>
    public void CheckAddStatus(ADD_STATUS add_status, int probability, int power, int count)
    {
        bool isFatal = add_status is ADD_STATUS.KILLED or ADD_STATUS.DANGER or ADD_STATUS.PERCENT_DAMAGE;
        if (isFatal ? mEnemyData.mIsDragon : mEnemyData.mIsMonsterHole) return;
        if (IsAddStatusResisted(add_status, mEnemyData.mResistanceTypeId)) return;
        if (Dice.Range(0, 100) >= probability) return;
        bool isNew = mListAddStatus.Give(add_status, power, count, FieldStatuses.Rivals.ELEMENT);
        if (isNew && add_status is ADD_STATUS.SEALED or ADD_STATUS.NO_ACTION) DropPlan();
    }

    /// <summary>Ends statuses by a cure.</summary>
    public void CheckRemoveStatus(bool is_remove_bad, bool is_remove_good, bool is_remove_all) =>
        mListAddStatus.End(is_remove_bad, is_remove_good, is_remove_all);

    /// <summary>Shows the statuses that the enemy has just got.</summary>
    public void CreateAddStatusObject()
    {
        for (int i = 0; i < mListAddStatus.Count; i++)
        {
            var status = mListAddStatus[i];
            if (status.mIsStarted) continue;
            var look = CAddStatusData.GetData((int)status.mAddStatus);
            status.mEffectObject?.Destroy();
            Show(look.mStartEffectResourceId, look.mStartEffectPoint);
            status.mEffectObject = Show(look.mLoopEffectResourceId, look.mLoopEffectPoint);
            if (look.mSeResourceId >= 0) SoundManager.PlaySE(CSoundSeResourceData.GetData(look.mSeResourceId).mResourcePath);
            status.mIsStarted = true;
            mListAddStatus[i] = status;
        }
        ShowStatuses();
    }

    /// <summary>Shows the next hit: statuses that are over go, the gauge moves, a number rises. The last may be the end.</summary>
    public void CreateDamagePop()
    {
        for (int i = 0; i < mListAddStatus.Count; i++)
        {
            if (!mListAddStatus[i].mIsStarted || mListAddStatus[i].mCount >= 1) continue;
            EndStatus(i--);
            ShowStatuses();
        }
        if (!mIsDamagePop || hits.Count == 0)
        {
            ResetDamagePopParam();
            return;
        }
        // The last hit brings the gauge to the truth, whatever the earlier ones said.
        mHpGauge = hits.Count == 1 ? mHp : Math.Clamp(mHpGauge - hits.Amounts[0], 0, mEnemyData.mHp);
        mUIEnemyGaugeController.SetHp(mHpGauge, mEnemyData.mHp);
        UILabelController.Show(hits, Object, Object.Name);
        hits.RemoveFirst();
        if (hits.Count > 0) return;
        if (IsDead())
        {
            mUIEnemyGaugeController.Object.Destroy();
            mHexManager.SetFlagEnemy(mHexId, false);
        }
        ResetDamagePopParam();
    }

    public void ResetDamagePopParam()
    {
        mIsDamagePop = false;
        mDamage = -1;
        hits.Clear();
    }

    public void SetGaugeEnable(bool b)
    {
        if (mUIEnemyGaugeController.Exists()) mUIEnemyGaugeController.Object.IsActive = b;
    }

    public void DestroyGauge() => mUIEnemyGaugeController.Object.Destroy();

    private void CreateGauge()
    {
        var gauge = UIManager.Make(DefineResource.PATH_PREFAB_UI_FIELD + "UI_EnemyGauge", "UI_EnemyGauge", UIManager.GetMaskPanel(-1));
        mUIEnemyGaugeController = gauge.Add<UIEnemyGaugeController>();
        mUIEnemyGaugeController.Initialize();
        mUIEnemyGaugeController.SetCharacterObject(Object);
        mUIEnemyGaugeController.SetHp(mHpGauge, mEnemyData.mHp);
        mUIEnemyGaugeController.SetElement(GetElement());
        ShowStatuses();
    }

    private void ShowStatuses()
    {
        if (mUIEnemyGaugeController.Exists()) mUIEnemyGaugeController.SetStatus(mListAddStatus);
    }

    private void EndStatus(int index)
    {
        var status = mListAddStatus[index];
        var look = CAddStatusData.GetData((int)status.mAddStatus);
        Show(look.mEndEffectResourceId, look.mEndEffectPoint);
        status.mEffectObject?.Destroy();
        mListAddStatus.RemoveAt(index);
    }

    private SceneObject? Show(int effect, int point) =>
        effect < 0 ? null : EffectManager.Play(effect).Under(GetReferenceLocation((EFFECT_POINT)point) ?? Object);
}
