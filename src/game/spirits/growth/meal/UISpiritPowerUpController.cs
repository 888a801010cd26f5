/*
 * Joins the full view of the spirit, its small view and the plate, and keeps all three in step. A
 * new spirit or new food comes in through its own setter, and both end in ShowGain, which works
 * out the experience from the current spirit and plate and passes it to both views. The full view
 * holds the spirit that is asked for elsewhere, and the plate holds the food.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The table at which a spirit eats: who it is, what lies on its plate, and what that costs and does.</summary>
[Child("Button_OK/Text_OK", Text = UI_TEXT_SPIRIT_POWER_UP_DECIDE)]
public sealed class UISpiritPowerUpController : UISpiritGrowthController
{
    [Child("OriginalStatus")] private readonly UISpiritPowerUpOriginalStatusController mStatus = null!;
    [Child("OriginalStatus_Mini")] private readonly UISpiritPowerUpOriginalStatusMiniController mStatusMini = null!;
    [Child("Price/Text_Price")] private readonly Text mTextPrice = null!;
    private Colour mTextDefaultColor;

    /// <summary>The food that the spirit is going to get.</summary>
    [field: Child("Material")] public UISpiritPowerUpMaterialController Material { get; private set; } = null!;

    public override void Initialize()
    {
        base.Initialize();
        // Kept from the untouched text, because ShowPrice later overwrites its colour.
        mTextDefaultColor = mTextPrice.Colour;
    }

    public void SetOriginalSpiritParam(PlayerSpiritParameter spirit_param)
    {
        mStatus.SetStatus(spirit_param);
        mStatusMini.SetStatus(spirit_param);
        int id = spirit_param.mSpiritId;
        // Without a spirit there is no data to look up, and -1 means no rune item. This alone does
        // not mark the pieces on the plate again; that happens when food is next set.
        Material.RuneItemId = id < 1 ? -1 : CSpiritData.GetData(id).mRuneExpItemId;
        ShowGain();
    }

    /// <param name="player_money">Decides whether the price stands in red.</param>
    public void SetListMaterialItemParam(List<PlayerItemParameter> list_item_param, int player_money)
    {
        // The plate takes the food first, since ShowGain at the end reads it from there.
        Material.SetStatus(list_item_param);
        var spirit = GetOriginalSpiritParam();
        if (spirit.mSpiritId < 0 || list_item_param.Count == 0)
        {
            ShowPrice(SpiritTexts.None, mTextDefaultColor);
        }
        else
        {
            int cost = SpiritFunctions.GetSpiritPowerUpCost(spirit, list_item_param);
            // Only too little money turns the price red: 300 against a cost of 300 keeps the usual
            // colour, 299 does not.
            ShowPrice(cost.ToStringMoney(), player_money < cost ? DefineColor.COMMON_NOT_ENOUGH : mTextDefaultColor);
        }
        ShowGain();
    }

    public override PlayerSpiritParameter GetOriginalSpiritParam() => mStatus.GetSpiritParam();

    public override UIButtonSpiritIconController GetOriginalSpiritIconController() => mStatus.GetButtonSpiritIconController();

    public override void SetFuncOriginalStatusClicked(Action? action) => mStatus.SetFuncClicked(action);

    public override bool IsOriginalStatusSelected() => mStatus.IsSelected();

    /// <summary>
    /// The spirit's view and the plate are separate drop targets, so both have to be checked and
    /// both reset.
    /// </summary>
    public override void UpdateDropManager()
    {
        mStatus.UpdateDropManager();
        Material.UpdateDropManager();
    }

    public override void ResetDropManager()
    {
        mStatus.ResetDropManager();
        Material.ResetDropManager();
    }

    private void ShowPrice(string price, Colour colour)
    {
        mTextPrice.Value = price;
        mTextPrice.Colour = colour;
        mStatusMini.SetTextPrice(price, colour);
    }

    /// <summary>
    /// Runs after either side changes, because the gain depends on the spirit and on the food
    /// together.
    /// </summary>
    private void ShowGain()
    {
        int id = GetOriginalSpiritParam().mSpiritId;
        int exp = SpiritFunctions.GetSpiritExpGrowth(id, Material.Food);
        int skillExp = SpiritFunctions.GetSpiritSkillExpGrowth(id, Material.Food);
        mStatus.SetGained(exp, skillExp);
        mStatusMini.SetGained(exp, skillExp);
    }
}
