using static Quorel.CAddStatusData;
using static Quorel.CEffectDefine;

namespace Quorel;

/// <summary>How the next roll falls, as the hero's statuses want it, and how the dice are dressed for it.</summary>
public partial class FieldDiceController
{
    /// <summary>Faces that must fall; of several the first counts, and the others wait for the next roll.</summary>
    private readonly bool[] forced = new bool[7];

    /// <summary>What is added on the second die; -1 for nothing.</summary>
    private int mNextDicePlus = -1;

    private bool mIsNextDice123, mIsNextDice456, mIsNextDice16, mIsDiceDouble;

    private FieldDie[] Both => field ??= [main, sub];

    public void SetNextDice1() => Force(1, ADD_STATUS.DICE_SET_1);

    public void SetNextDice2() => Force(2, ADD_STATUS.DICE_SET_2);

    public void SetNextDice5() => Force(5, ADD_STATUS.DICE_SET_5);

    public void SetNextDice6() => Force(6, ADD_STATUS.DICE_SET_6);

    public void SetNextDicePlus(int plus)
    {
        mNextDicePlus = plus;
        Dress(ADD_STATUS.DICE_PLUS, both: true);
    }

    public void SetNextDice123()
    {
        mIsNextDice123 = true;
        Dress(ADD_STATUS.DICE_123, both: false);
    }

    public void SetNextDice456()
    {
        mIsNextDice456 = true;
        Dress(ADD_STATUS.DICE_456, both: false);
    }

    public void SetNextDice16()
    {
        mIsNextDice16 = true;
        Dress(ADD_STATUS.DICE_16, both: false);
    }

    public void SetDiceDouble()
    {
        mIsDiceDouble = true;
        Dress(ADD_STATUS.DICE_DOUBLE, both: true);
    }

    /// <summary>Makes ready for the next phase. What forces a face or doubles the die waits for its roll.</summary>
    public void Reset()
    {
        mDiceValue = mDiceValueSub = mNextDicePlus = -1;
        mIsNextDice123 = mIsNextDice456 = mIsNextDice16 = false;
        Undress();
        mFollowEffectId = CEffectDefine.GetData((int)EFFECT_ENUM.FIELD_DICE_FOLLOW).mResourceId;
        sub.Object.IsActive = false;
    }

    private void DecideValue()
    {
        int face = Array.IndexOf(forced, true);
        if (face > 0)
        {
            forced[face] = false;
            mDiceValue = face;
        }
        else
        {
            // Of several wishes the last has its way.
            mDiceValue = Dice.Range(1, 7);
            if (mIsNextDice16) mDiceValue = mDiceValue <= 3 ? 1 : 6;
            if (mIsNextDice123) mDiceValue = Dice.Range(1, 4);
            if (mIsNextDice456) mDiceValue = Dice.Range(4, 7);
            mIsNextDice16 = mIsNextDice123 = mIsNextDice456 = false;
        }
        if (mNextDicePlus > 0) mDiceValueSub = mNextDicePlus;
        if (mIsDiceDouble) mDiceValueSub = Dice.Range(1, 7);
        mNextDicePlus = -1;
        mIsDiceDouble = false;
    }

    private void Force(int face, ADD_STATUS status)
    {
        forced[face] = true;
        Dress(status, both: true);
    }

    private void Dress(ADD_STATUS status, bool both)
    {
        var row = CAddStatusData.GetData((int)status);
        if (ResourceLoader.GetData(row.mTexturePath) is Texture picture)
        {
            main.Picture = picture;
            if (both) sub.Picture = picture;
        }
        if (row.mDiceEffect > 0) mFollowEffectId = row.mDiceEffect;
    }

    private void Undress()
    {
        foreach (var die in Both) die.Picture = normal;
    }

    private bool IsDressed(FieldDie die) => !ReferenceEquals(die.Picture, normal);
}
