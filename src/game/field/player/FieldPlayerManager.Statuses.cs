/*
 * Keeps the player's statuses and carries out what they do to hit points, die and shape.
 * CheckAddStatus enters a status in the record's list, and CreateAddStatusObject later shows it.
 * Each turn ProcessAddStatusTurn lets the entries act and counts them down through CountDown,
 * which hands a spent one to EndStatus; statuses of the die are counted by
 * ProcessDiceStatusAfterRoll instead. EndStatus undoes shape, sleep, floating and effects and
 * removes the entry, so a loop over the list must step back by one after it. ShowForm chooses the
 * shape that mPlayerAvatarController stands for.
 */
using static Quorel.CAddStatusData;
using static Quorel.CAddStatusLinkData;

namespace Quorel;

/// <summary>The lasting statuses of the player, from raised attack to being a duck: how they come, act, pass and end.</summary>
public sealed partial class FieldPlayerManager
{
    /// <summary>
    /// Shared by all players and handed out while the links sleep, so it must stay empty: callers
    /// may read ActiveLinks but not add to it.
    /// </summary>
    private static readonly List<FieldPlayerAddStatusLinkParameter> noLinks = [];

    /// <summary>The shapes of the player; what befalls one befalls all.</summary>
    private FieldPlayerAvatarController[] forms = [];

    /// <summary>What the link of the spirits gives, as soon as it is awake.</summary>
    public List<FieldPlayerAddStatusLinkParameter> ActiveLinks =>
        mFieldPlayerParameter.mIsLinkStartDanger ? noLinks : mFieldPlayerParameter.mListAddStatusLink;

    private List<FieldCharacterAddStatusParameter> Statuses => mFieldPlayerParameter.mListAddStatus;

    public List<FieldCharacterAddStatusParameter> GetListAddStatusParam() => Statuses;

    public bool IsAddStatus(ADD_STATUS add_status) => Statuses.Has(add_status);

    public static bool IsAddStatusAngel(ADD_STATUS add_status) => add_status
        is ADD_STATUS.ANGEL_LIGHT or ADD_STATUS.ANGEL_DARK or ADD_STATUS.ANGEL_WIND
        or ADD_STATUS.ANGEL_FIRE or ADD_STATUS.ANGEL_WATER;

    /// <summary>Whether the player floats.</summary>
    public bool IsAngel()
    {
        foreach (var status in Statuses)
        {
            if (IsAddStatusAngel(status.mAddStatus)) return true;
        }
        return false;
    }

    /// <summary>Perhaps gives the player a status.</summary>
    /// <param name="probability">In percent.</param>
    /// <param name="count">Turns.</param>
    public void CheckAddStatus(ADD_STATUS add_status, int probability, int power, int count)
    {
        // A roll equal to the chance already fails: with 30, a roll of 29 passes and 30 does not.
        if (Dice.Range(0, 100) >= probability) return;
        if (!Statuses.Give(add_status, power, count, FieldStatuses.Rivals.DICE)) return;
        if (add_status == ADD_STATUS.SLEEP) SetSleep(true);
        CheckMissionAddStatus();
    }

    /// <summary>Ends statuses by a cure.</summary>
    public void CheckRemoveStatus(bool is_remove_bad, bool is_remove_good, bool is_remove_all) =>
        Statuses.End(is_remove_bad, is_remove_good, is_remove_all);

    /// <summary>Takes a status away at once, without anything to see.</summary>
    public void RemoveAddStatus(ADD_STATUS add_status)
    {
        // Only the list entry goes: shape, sleep pose, floating, effects and icons are the work of
        // EndStatus, which is not called here.
        int index = Statuses.Find(add_status);
        if (index >= 0) Statuses.RemoveAt(index);
        else SystemLog.OutputLogWarning("除去しようとした状態異常に, かかっていません.");
    }

    /// <summary>Begins a turn: poison, burns and soothing act, the die is prepared, and every other status loses a turn.</summary>
    public void ProcessAddStatusTurn()
    {
        // Null means that no status touches the hit points this turn. A later entry replaces the
        // amount of an earlier one, they are not added: poison for 12 followed by humming for -20
        // gives -20.
        int? amount = null;
        bool isDiceSet = false;
        for (int i = 0; i < Statuses.Count; i++)
        {
            var status = Statuses[i];
            if (IsDice(status.mAddStatus))
            {
                PrepareDice(status);
                isDiceSet = true;
                continue;
            }
            amount = status.mAddStatus switch
            {
                ADD_STATUS.POISON or ADD_STATUS.BURNED => Poisoned(status.mPower),
                ADD_STATUS.HUMMING => Math.Min(Soothed(status.mPower), -1),
                _ => amount,
            };
            // Removing entry 1 of 0, 1, 2 moves 2 into its place; stepping back keeps it from
            // being skipped.
            if (CountDown(i)) i--;
        }
        CreateAddStatusObject();
        if (amount is { } taken) ChangeHpByStatus(taken);
        foreach (var link in ActiveLinks)
        {
            // Links act after the statuses and on top of them; a link's bonus to the die is left
            // out when a status has already prepared the die.
            switch (link.mAddStatusLink)
            {
                case ADD_STATUS_LINK.LINK_HUMMING: ChangeHpByStatus(Soothed(link.mPower)); break;
                case ADD_STATUS_LINK.LINK_DICE_PLUS when !isDiceSet: mDiceController.SetNextDicePlus(link.mPower); break;
            }
        }
    }

    /// <summary>Lets the statuses of the die pass, which count by rolls.</summary>
    public void ProcessDiceStatusAfterRoll()
    {
        for (int i = 0; i < Statuses.Count; i++)
        {
            if (IsDice(Statuses[i].mAddStatus) && CountDown(i)) i--;
        }
    }

    /// <summary>Turns the player into the sleepy ghost or the duck.</summary>
    public void ChangeAvatar(ADD_STATUS add_status)
    {
        switch (add_status)
        {
            case ADD_STATUS.ZOMBIE: ShowForm(mPlayerAvatarZombieController); break;
            case ADD_STATUS.KUACKA: ShowForm(mPlayerAvatarQuackaController); break;
            default: SystemLog.OutputLogWarning("モデル変化を伴わない状態異常です."); break;
        }
    }

    public void ChangeAvatarToNormal()
    {
        ShowForm(mPlayerAvatarNormalController);
        mPlayerAvatarNormalController.SetQuacka(false);
        mPlayerAvatarNormalController.SetZombie(false);
    }

    /// <summary>Shows the hero for his end or his way home; he stays a duck by status.</summary>
    public void ReturnAvatarNormalFromKuacka()
    {
        // The change comes first, because it points mPlayerAvatarController at the hero; the end
        // effect would otherwise play on the duck.
        ChangeAvatarToNormal();
        var look = CAddStatusData.GetData((int)ADD_STATUS.KUACKA);
        PlayAt(mPlayerAvatarController, look.mEndEffectResourceId, look.mEndEffectPoint);
        PlaySound(look.mSeResourceId);
    }

    private void PrepareDice(in FieldCharacterAddStatusParameter status)
    {
        switch (status.mAddStatus)
        {
            case ADD_STATUS.DICE_SET_1: mDiceController.SetNextDice1(); break;
            case ADD_STATUS.DICE_SET_2: mDiceController.SetNextDice2(); break;
            case ADD_STATUS.DICE_SET_5: mDiceController.SetNextDice5(); break;
            case ADD_STATUS.DICE_SET_6: mDiceController.SetNextDice6(); break;
            case ADD_STATUS.DICE_PLUS: mDiceController.SetNextDicePlus(status.mPower); break;
            case ADD_STATUS.DICE_123: mDiceController.SetNextDice123(); break;
            case ADD_STATUS.DICE_456: mDiceController.SetNextDice456(); break;
            case ADD_STATUS.DICE_16: mDiceController.SetNextDice16(); break;
            case ADD_STATUS.DICE_DOUBLE: mDiceController.SetDiceDouble(); break;
        }
    }

    /// <summary>What poison and burns take; they never take the last hit point.</summary>
    private int Poisoned(int power) => Math.Min(
        (int)(Dice.Range(0.8f, 1.2f) * (mFieldPlayerParameter.mMaxHp * power / 100f)), mFieldPlayerParameter.mHp - 1);

    /// <summary>
    /// Negative, since amounts count as damage. With 200 maximum hit points, power 10 and no bonus,
    /// a roll of 1.0 gives -20. Tiny results are cut to 0, which ProcessAddStatusTurn turns into -1
    /// for the status but not for the link.
    /// </summary>
    private int Soothed(int power) =>
        -(int)(Dice.Range(0.9f, 1.1f) * (mFieldPlayerParameter.mMaxHp * (power + HealBonus(5)) / 100));

    /// <summary>
    /// The hit is queued for CreateDamagePop, which lowers the shown gauge by the amount, so a
    /// negative one raises it; HpDamaged gets the same number.
    /// </summary>
    private void ChangeHpByStatus(int amount)
    {
        hits.Add(amount);
        HpDamaged(amount);
    }

    /// <returns>Whether it was the status's last turn.</returns>
    private bool CountDown(int index)
    {
        // The lowered entry is written back so that the list holds the new count. A count of 2
        // becomes 1 and stays; 1 becomes 0 and ends the status.
        var status = Statuses[index];
        status.mCount--;
        Statuses[index] = status;
        if (status.mCount >= 1) return false;
        EndStatus(index);
        return true;
    }

    private void EndStatus(int index)
    {
        var status = Statuses[index];
        var look = CAddStatusData.GetData((int)status.mAddStatus);
        if (status.mAddStatus is ADD_STATUS.ZOMBIE or ADD_STATUS.KUACKA)
        {
            // Ghost and duck can both be in the list; when one ends, the other's shape is shown if
            // it still lasts, else the hero's.
            var other = status.mAddStatus == ADD_STATUS.ZOMBIE ? ADD_STATUS.KUACKA : ADD_STATUS.ZOMBIE;
            if (IsAddStatus(other)) ChangeAvatar(other);
            else ChangeAvatarToNormal();
            PlaySound(look.mSeResourceId);
            mPlayerAvatarController.StartIdleAnimation();
        }
        bool isDuckDice = IsDice(status.mAddStatus) && IsAddStatus(ADD_STATUS.KUACKA);
        int effect = isDuckDice ? look.mEndEffectResourceIdQuacka : look.mEndEffectResourceId;
        PlayAt(mPlayerAvatarController, effect, look.mEndEffectPoint);
        if (status.mAddStatus == ADD_STATUS.SLEEP) SetSleep(false);
        RemoveEffects(status);
        Statuses.RemoveAt(index);
        // Asked after the removal, otherwise the ending status would itself count as an angel and
        // the player would go on floating.
        if (IsAddStatusAngel(status.mAddStatus) && !IsAngel()) SetFloating(false);
        RefreshStatusIcons();
    }

    private static void RemoveEffects(in FieldCharacterAddStatusParameter status)
    {
        status.mEffectObject?.Destroy();
        status.mEffectObjectZombie?.Destroy();
        status.mEffectObjectQuacka?.Destroy();
    }

    private void SetSleep(bool b)
    {
        foreach (var form in forms) form.SetSleep(b);
    }

    private void SetFloating(bool b)
    {
        foreach (var form in forms) form.SetFloating(b);
    }

    private void ShowForm(FieldPlayerAvatarController shown)
    {
        // One shape is active at a time, and both avatar fields follow it, so effects and
        // animations started afterwards go to the shape that is seen.
        foreach (var form in forms) form.Object.IsActive = form.Is(shown);
        mPlayerAvatarController = shown;
        mPlayerAvatar = shown.Object;
        mPlayerAvatarRootController.SetMoveVelocityKuacka(shown.Is(mPlayerAvatarQuackaController));
    }

    private void RefreshStatusIcons() => mUIFieldStatusController.SetStatus(ActiveLinks, Statuses);

    private static void PlaySound(int sound)
    {
        // A negative id means no sound.
        if (sound >= 0) SoundManager.PlaySE(CSoundSeResourceData.GetData(sound).mResourcePath);
    }
}
