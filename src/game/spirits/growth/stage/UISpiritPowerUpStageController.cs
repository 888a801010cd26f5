using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CEffectDefine.EFFECT_ENUM;

namespace Quorel;

/// <summary>Shows how a meal does a spirit good, or, now and then, very good.</summary>
public sealed class UISpiritPowerUpStageController : UISpiritStageController
{
    /// <summary>Seconds after the start at which strength flows in.</summary>
    private const float POWER_UP_STAGE_SE_START = 0.5f;

    private const string States = "UI_Spirit_PowerUpStage_Controller_";

    private static readonly Performance
        usual = new(States + "Start", States + "Loop", UI_POWER_UP_NORMAL, (POWER_UP_STAGE_SE_START, COMMON_SE_SPIRIT_POWER_UP_01)),
        special = new(States + "StartSpecial", States + "LoopSpecial", UI_POWER_UP_SPECIAL,
            (POWER_UP_STAGE_SE_START, COMMON_SE_SPIRIT_POWER_UP_02));

    [Child("Icon_Spirit")] private readonly Image mImageIconSpirit = null!;
    private int mSpiritId;

    protected override DefineUI.UI_CALL_DEFINITION Window => DefineUI.UI_CALL_DEFINITION.SPIRIT_POWER_UP_STAGE;

    private CSpiritPowerUpText.SSpiritPowerUpText Texts =>
        CSpiritPowerUpText.GetData(CSpiritData.GetData(mSpiritId).mSpiritPowerUpTextId);

    /// <summary>To be called before the play begins; the spirit's picture has to be loaded.</summary>
    public void SetSpirit(PlayerSpiritParameter spirit_param)
    {
        mSpiritId = spirit_param.mSpiritId;
        mImageIconSpirit.ShowMasked(UIManager.GetSpriteSpiritImage(mSpiritId), UIManager.GetTextureAlphaSpiritImage(mSpiritId));
        SetGround(mSpiritId);
    }

    public void SetStateStart()
    {
        SetMessage(Texts.mSpiritPowerUp1);
        Begin(usual);
    }

    public void SetStateStartSpecial()
    {
        SetMessage(Texts.mSpiritSpecialPowerUp1);
        Begin(special);
    }
}
