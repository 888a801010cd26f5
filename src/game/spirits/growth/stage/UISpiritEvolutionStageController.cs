using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>Shows how a spirit becomes another one: light gathers about it, and somebody new steps out.</summary>
public sealed class UISpiritEvolutionStageController : UISpiritStageController
{
    /// <summary>Seconds after the start at which the light gathers.</summary>
    private const float EVOLUTION_STAGE_SE_START_01 = 3;

    /// <summary>Seconds after the start at which the new form is there.</summary>
    private const float EVOLUTION_STAGE_SE_START_02 = 6;

    private static readonly Performance evolution = new(
        "UI_Spirit_EvolutionStage_Controller_Start", "UI_Spirit_EvolutionStage_Controller_Loop", CEffectDefine.EFFECT_ENUM.UI_EVOLUTION,
        (EVOLUTION_STAGE_SE_START_01, COMMON_SE_SPIRIT_EVOLUTION), (EVOLUTION_STAGE_SE_START_02, COMMON_SE_SPIRIT_EVOLUTION_02));

    [Child("Icon_Spirit_Pre")] private readonly Image mImageIconSpiritPre = null!;
    [Child("Icon_Spirit_Post")] private readonly Image mImageIconSpiritPost = null!;

    protected override DefineUI.UI_CALL_DEFINITION Window => DefineUI.UI_CALL_DEFINITION.SPIRIT_EVOLUTION_STAGE;

    public void SetStateStart() => Begin(evolution);

    /// <param name="spirit_param">The spirit as it was. Its picture and the next form's have to be loaded.</param>
    public void SetSpirit(PlayerSpiritParameter spirit_param)
    {
        int next = CSpiritData.GetData(spirit_param.mSpiritId).mEvoAfterSpiritId;
        Show(mImageIconSpiritPre, spirit_param.mSpiritId);
        Show(mImageIconSpiritPost, next);
        SetGround(next);
        SetMessage(CSpiritEvolutionText.GetData(CSpiritData.GetData(next).mSpiritEvolutionTextId).mSpiritEvolution);

        static void Show(Image image, int spirit) =>
            image.ShowMasked(UIManager.GetSpriteSpiritImage(spirit), UIManager.GetTextureAlphaSpiritImage(spirit));
    }
}
