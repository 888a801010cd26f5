using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>What a spirit brings into a deck: health, attack, defence, and the power of its one or two elements.</summary>
public sealed class UISpiritPowersController : UIWindowController
{
    /// <summary>The rules for the numbers, in the order of <see cref="Values"/>.</summary>
    private static readonly Func<int, int, int>[] rules =
    [
        SpiritFunctions.GetSpiritHp, SpiritFunctions.GetSpiritAttackPower, SpiritFunctions.GetSpiritDefencePower,
        SpiritFunctions.GetSpiritElementPowerMain, SpiritFunctions.GetSpiritElementPowerSub,
    ];

    [Child("Status_01/HP")] private readonly UISpiritValueController mHp = null!;
    [Child("Status_01/ATK")] private readonly UISpiritValueController mAttackPower = null!;
    [Child("Status_01/DEF")] private readonly UISpiritValueController mDefencePower = null!;
    [Child("Status_02/Attribute_01")] private readonly UISpiritValueController mElementMain = null!;
    [Child("Status_02/Attribute_02")] private readonly UISpiritValueController mElementSub = null!;

    private UISpiritValueController[] Values { get; set; } = [];

    public override void Initialize()
    {
        base.Initialize();
        Values = [mHp, mAttackPower, mDefencePower, mElementMain, mElementSub];
        mHp.SetName(UI_TEXT_HP);
        mAttackPower.SetName(UI_TEXT_ATTACK_POWER);
        mDefencePower.SetName(UI_TEXT_DEFENCE_POWER);
    }

    /// <summary>Shows a spirit at a level.</summary>
    /// <param name="risenFrom">Marks what is more than at this level.</param>
    public void Show(int spirit_id, int level, int risenFrom = int.MaxValue)
    {
        var spirit = CSpiritData.GetData(spirit_id);
        mElementMain.SetElement(spirit.mElementMain);
        mElementSub.SetElement(spirit.mElementSub);
        for (int i = 0; i < Values.Length; i++)
        {
            int num = rules[i](spirit_id, level);
            Values[i].Set(num, risenFrom < level && num > rules[i](spirit_id, risenFrom));
        }
    }

    /// <summary>Shows no spirit.</summary>
    public void ShowNone(string none)
    {
        mHp.Set(none);
        mAttackPower.Set(none);
        mDefencePower.Set(none);
        mElementMain.SetElement(0);
        mElementSub.SetElement(0);
    }

    /// <summary>Shows beside the present numbers those of another level.</summary>
    /// <inheritdoc cref="Show"/>
    public void ShowPost(int spirit_id, int level, int risenFrom)
    {
        for (int i = 0; i < Values.Length; i++)
        {
            int num = rules[i](spirit_id, level);
            Values[i].SetPost(num.ToString(), num > rules[i](spirit_id, risenFrom));
        }
    }
}
