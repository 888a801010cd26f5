using static Quorel.CAddStatusData;
using static Quorel.CFieldMinigameEnum;

namespace Quorel;

/// <summary>What is seen of the hits that the player has taken: one at each strike of the attacker's action.</summary>
public sealed partial class FieldPlayerManager
{
    /// <summary>Shows the next hit: statuses that are over go, links may wake, the gauge moves and a number rises.</summary>
    public void CreateDamagePop()
    {
        for (int i = 0; i < Statuses.Count; i++)
        {
            if (Statuses[i].mIsStarted && Statuses[i].mCount <= 0) EndStatus(i--);
        }
        if (IsInDanger && mFieldPlayerParameter.mIsLinkStartDanger) WakeLinks();
        if (!mIsDamagePop || hits.Count == 0)
        {
            ResetDamagePopParam();
            return;
        }
        // The last hit brings the gauge to the truth, whatever the earlier ones said.
        int max = mFieldPlayerParameter.mMaxHp;
        int shown = hits.Count == 1
            ? mFieldPlayerParameter.mHp
            : Math.Clamp(mUIHpGaugeController.GetHp() - hits.Amounts[0], 0, max);
        mUIHpGaugeController.SetHp(shown, max);
        if (mMinigameType != FIELD_MINIGAME_ENUM.NORMAL)
        {
            ResetDamagePopParam();
            return;
        }
        UILabelController.Show(hits, mPlayerAvatarRoot, Object.Name, isHero: true);
        hits.RemoveFirst();
        if (hits.Count == 0) ResetDamagePopParam();
    }

    /// <summary>Shows how the next hit feels: a miss is dodged, and the last hit of all ends the stage.</summary>
    public void StartDamageAnimation()
    {
        if (hits.Count > 0 && hits.Misses[0])
        {
            if (!IsAddStatus(ADD_STATUS.KUACKA)) mPlayerAvatarController.StartAvoidAnimation();
            return;
        }
        if (mFieldPlayerParameter.mHp < 1 && hits.Count <= 1)
        {
            Fall();
            return;
        }
        if (mDamage >= 0) mPlayerAvatarController.StartDamageAnimation();
    }

    /// <summary>Shows the statuses that the player has just got.</summary>
    public void CreateAddStatusObject()
    {
        if (mFieldPlayerParameter.mHp <= 0) return;
        for (int i = 0; i < Statuses.Count; i++)
        {
            var status = Statuses[i];
            if (status.mIsStarted) continue;
            RemoveEffects(status);
            if (status.mAddStatus is ADD_STATUS.ZOMBIE or ADD_STATUS.KUACKA)
            {
                ChangeAvatar(status.mAddStatus);
                mPlayerAvatarController.StartIdleAnimation();
            }
            if (IsAddStatusAngel(status.mAddStatus)) SetFloating(true);
            var look = CAddStatusData.GetData((int)status.mAddStatus);
            PlayAt(mPlayerAvatarController, look.mStartEffectResourceId, look.mStartEffectPoint);
            PlaySound(look.mSeResourceId);
            status.mIsStarted = true;
            Statuses[i] = WithLoopEffects(status);
        }
        RefreshStatusIcons();
    }

    public void ResetDamagePopParam()
    {
        mIsDamagePop = false;
        mDamage = -1;
        hits.Clear();
    }

    /// <summary>Lets what a status looks like last on all shapes of the player.</summary>
    private FieldCharacterAddStatusParameter WithLoopEffects(FieldCharacterAddStatusParameter status)
    {
        var look = CAddStatusData.GetData((int)status.mAddStatus);
        var (effect, ofDuck, place) = (look.mLoopEffectResourceId, look.mLoopEffectResourceIdQuacka, look.mLoopEffectPoint);
        status.mEffectObject = PlayAt(mPlayerAvatarNormalController, effect, place);
        status.mEffectObjectZombie = PlayAt(mPlayerAvatarZombieController, effect, place);
        status.mEffectObjectQuacka = PlayAt(mPlayerAvatarQuackaController, ofDuck, place);
        return status;
    }

    /// <summary>Little is left: now the link of the spirits helps.</summary>
    private void WakeLinks()
    {
        mFieldPlayerParameter.mIsLinkStartDanger = false;
        foreach (var link in mFieldPlayerParameter.mListAddStatusLink) ShowLink(link);
        RefreshStatusIcons();
    }

    private void ShowLink(in FieldPlayerAddStatusLinkParameter link)
    {
        var look = CAddStatusLinkData.GetData((int)link.mAddStatusLink);
        PlayAt(mPlayerAvatarController, look.mStartEffectResourceId, look.mStartEffectPoint);
        PlaySound(look.mSeResourceId);
    }

    private void Fall()
    {
        if (IsAddStatus(ADD_STATUS.KUACKA)) ReturnAvatarNormalFromKuacka();
        mPlayerAvatarController.StartDeathAnimation();
        mCameraController.SetStateWatch();
        // In the dice minigame an enemy only ends the counting.
        if (IsMinigame01) mPlayerDataManager.SetAttainStage(mHexManager.mFieldStageId, true);
        Store(isClear: IsMinigame01);
        mFieldGameManager.SetStateGameOver();
    }
}
