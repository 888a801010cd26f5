using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// Celebrates a new level of a friendship. Whoever opens it also closes it, once it <see cref="IsDismissed"/>.
/// </summary>
[Child("LevelUpStatus/Text_LoveLevelUp_01", Text = ID_UI_TEXT_0004002)]
[Child("LevelUpStatus/Text_LoveLevelUp_02", Text = ID_UI_TEXT_0000018)]
public sealed class UILovelityLevelUpController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("LevelUpStatus/Villager_01/MaskVillager/Icon_Villager")] private readonly Image mIconVillager = null!;
    [Child("LevelUpStatus/LoveLevel/PreLoveLevel/Text_PreLevel")] private readonly Text mTextPreLevel = null!;
    [Child("LevelUpStatus/LoveLevel/PostLoveLevel/Text_PostLevel")] private readonly Text mTextPostLevel = null!;

    public void Open()
    {
        UIManager.PlayEffect(CEffectDefine.EFFECT_ENUM.UI_LOVE_LEVEL_UP, Object);
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_LEVELUP_LOVERITY);
    }

    public void SetCharacterIcon(int character_id) =>
        mIconVillager.Show(UIManager.AtlasManager.GetCharacterIcon(character_id), UIManager.AtlasManager.GetCharacterIconMaterial());

    public void SetLevelUp(int past_level, int post_level)
    {
        mTextPreLevel.Value = Names.Friendship(past_level) ?? "";
        mTextPostLevel.Value = Names.Friendship(post_level) ?? "";
    }

    /// <summary>Whether the popup has appeared in full.</summary>
    public bool IsWait() => mAnimator.NormalisedTime >= 1;

    /// <summary>Whether the player has just tapped it away.</summary>
    public bool IsDismissed() => IsWait() && InputManager.IsClickAnywhere(0);
}
