using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>A spirit comes out of its flower, the more splendidly the rarer it is.</summary>
[Template(DefineResource.PATH_PREFAB_UI_SPIRIT + "UI_Spirit_Capture")]
public sealed class UISpiritCaptureController : UIWindowController
{
    private const string StatePrefix = "UI_Spirit_Capture_Controller_Rarity0";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Icon_Spirit")] private readonly Image mImageIconSpirit = null!;
    private string? mLoopState;

    /// <summary>Shows a spirit whose picture has been loaded.</summary>
    public void SetSpirit(int spirit_id)
    {
        mImageIconSpirit.ShowMasked(UIManager.GetSpriteSpiritImage(spirit_id), UIManager.GetTextureAlphaSpiritImage(spirit_id));
        SetAnimation(CSpiritData.GetData(spirit_id).mRankId);
    }

    public void SetAnimation(int spirit_rank)
    {
        if (spirit_rank is < 0 or > 2) return;
        mAnimator.Play($"{StatePrefix}{spirit_rank + 1}_Start", 0, 0);
        mLoopState = $"{StatePrefix}{spirit_rank + 1}_Loop";
        SoundManager.PlaySE(COMMON_SE_GACHA_RANK_01 + spirit_rank);
    }

    /// <summary>Shows at once how it ends.</summary>
    public void SkipAnimation()
    {
        if (mLoopState is not null) mAnimator.Play(mLoopState);
    }
}
